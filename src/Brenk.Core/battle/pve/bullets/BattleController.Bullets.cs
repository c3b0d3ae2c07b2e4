/*
 * Holds the controller's own set of calls for firing bullets, one for each way of shooting. Every
 * body throws NotImplementedException, so a call ends in that exception and returns no bullet.
 * UtilBullet has static methods of the same names that do build bullets and queue them in the
 * battle.
 */
namespace Brenk;

// What skills fire.
public sealed partial class BattleController
{
    public void CreateBullet(AttributeEntity atk, AttributeEntity def, PVESkill skill, int sameTargetHit, BulletRenderConfig? renderConfig, int buttleId = 0) => throw new NotImplementedException();
    public AttributeAOEBullet? CreateAOEBullet(AttributeEntity atk, AttributeEntity? def, PVESkill skill, Vector3 targetPos, BulletRenderConfig? renderConfig, int bulletId = 0, int addDelayFrames = 0) => throw new NotImplementedException();
    public void CreateBounceBullet(AttributeEntity atk, AttributeEntity def, PVESkill skill) => throw new NotImplementedException();
    public void CreateMissileBullet(AttributeEntity atk, AttributeEntity def, PVESkill skill) => throw new NotImplementedException();
    public AttributeSpawnBullet? CreateSpawnBullet(AttributeEntity atk, PVESkill skill, int distance) => throw new NotImplementedException();
    public AttributeSpawnBullet? CreateSpawnBulletAtPos(AttributeEntity atk, PVESkill skill) => throw new NotImplementedException();

    /// <summary>
    /// The constraint lets only sweeping bullets with a public parameterless constructor be asked
    /// for.
    /// </summary>
    public T? CreateScrapeBullet<T>(AttributeEntity atk, PVESkill skill, int bulletId, Vector3 startPos, Vector3 dir, BulletRenderConfig? renderConfig, int addDelayFrames)
        where T : AttributeScraperByDirectionBullet, new() => throw new NotImplementedException();
}
