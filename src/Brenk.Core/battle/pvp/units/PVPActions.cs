namespace Brenk;

/// <summary>What somebody can do in his turn. True: he is busy with it.</summary>
public static partial class PVPActions
{
    public static bool Attack(PVPEntity entity, PVPDatas datas) => true;
    public static bool Hurt(PVPEntity entity, PVPDatas datas) => Show(entity, eAnimationState.GotHurt);
    public static bool Stand(PVPEntity entity, PVPDatas datas) => Show(entity, eAnimationState.Idle);
    public static bool Stunned(PVPEntity entity, PVPDatas datas) => Show(entity, eAnimationState.Stunned);
    public static bool Wait(PVPEntity entity, PVPDatas datas) => true;
    public static bool PlayBuffAnim(PVPEntity entity, PVPDatas datas) => true;

    // How he goes.
    public static bool Dead(PVPEntity entity, PVPDatas datas) => true;
    public static bool Disappearing(PVPEntity entity, PVPDatas datas) => true;
    public static bool Disappear(PVPEntity entity, PVPDatas datas) => true;
    public static bool Delete(PVPEntity entity, PVPDatas datas) => true;

    // How a bullet bursts.
    public static bool Explode(PVPEntity entity, PVPDatas datas) => true;
    public static bool HitBombExplode(PVPEntity entity, PVPDatas datas) => true;
    public static bool SingleBulletExplode(PVPEntity entity, PVPDatas datas) => true;

    static bool Show(PVPEntity entity, eAnimationState state)
    {
        entity.SetAnimationState(state);
        return true;
    }
}
