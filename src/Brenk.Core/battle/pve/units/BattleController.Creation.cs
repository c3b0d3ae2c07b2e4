namespace Brenk;

// Who takes part. What a command gives back unqueued, its caller completes and hands to the second one.
public sealed partial class BattleController
{
    // For the scripts.
    public AttributeEnemy GetEnemy(int id) => throw new NotImplementedException();
    public AttributeEnemy SetEnemyData(AttributeEnemy attr, int appearFrame, int path, int splitIndex, BubbleData? listBubble) => throw new NotImplementedException();
    public AttributePieceEnemy GetPieceEnemy(int id, float backTime, int backSkill, int pieceId, AttributeEntity owerEntity) => throw new NotImplementedException();
    public void SetPieceEnmemyStartPoint(AttributePieceEnemy attr, float x, float y, float z) => attr.startPos = new Vector3(x, y, z);
    public AttributeNpc GetNpc(int id) => throw new NotImplementedException();
    public AttributeNpc SetNpcData(AttributeNpc attr, int appearFrame, int path, BubbleData? listNpcBubble, string fallDownAnimation, string NPCName) => throw new NotImplementedException();
    public AttributeTower GetTower(int parterId, float x, float y, float z, eAttackDamageType atkType) => throw new NotImplementedException();
    public AttributeTower GetSimpleTower(int id, float x, float y, float z) => throw new NotImplementedException();
    public AttributeBox CreateBoxByIdAndPos(float x, float y, float z, int monsterID, int boxID) => throw new NotImplementedException();
    public AttributeStaticMosnter CreateStaicMonster(float x, float y, float z, int monsterID) => throw new NotImplementedException();
    public AttributeStaticMosnter SetStaticMonsterData(AttributeStaticMosnter attr, int path) => throw new NotImplementedException();
    public AttributeWanderer CreateWandererMonster(float x, float y, float z, int monsterID) => throw new NotImplementedException();
    public AttributeWanderer SetWandererMonsterData(AttributeWanderer attr, int appearFrame, BubbleData? listBubble) => throw new NotImplementedException();
    public void SetBoxAttr(AttributeBox attr, float eulerAngleX, float eulerAngleY, float eulerAngleZ) => attr.InitedEulerAngles = new Vector3(eulerAngleX, eulerAngleY, eulerAngleZ);
    public void SetBoxStatixMonster(AttributeStaticMosnter attr, float eulerAngleX, float eulerAngleY, float eulerAngleZ) => attr.InitedEulerAngles = new Vector3(eulerAngleX, eulerAngleY, eulerAngleZ);
    public int GetBoxIDByEntityID(int id) => Datas.GetEntity(id) is AttributeBox box ? box.BoxID : AttributeBox.NoBox;
    public void CreateAffectAtBirthPoint(int index, int affectId) => throw new NotImplementedException();
    public AttributeTower? GetRandomTowerData() => Datas.Towers.Count == 0 ? null : Datas.Towers.GetIndex(Proxy.ComRandom.PVERange(0, Datas.Towers.Count));

    // For skills and what they make.
    public void CreateObstacle(Vector3 pos, int skillId, int phyAtk) => throw new NotImplementedException();
    public AttributeAlly CreateSummonAlly(Vector3 pos, int skillId, int phyAtk, int delayFrames) => throw new NotImplementedException();

    /// <summary>The place that a bullet leaves where it lands.</summary>
    public void CreateAffect(PVESkill? sourceSkill, AttributeEntity atk, AttributeEntity? def, Vector3 pos) => throw new NotImplementedException();
    public AttributeAffect? CreateAffectByAffectId(PVESkill? sourceSkill, AttributeEntity? atk, AttributeEntity? def, Vector3 pos, int affectId) => throw new NotImplementedException();
    public void CreateGate(AttributeEnemy owner, int skillID) => throw new NotImplementedException();
    public void AddBuffForEnemy(AttributeEnemy enemy) => throw new NotImplementedException();

    /// <summary>Whether a waiting guest enters now.</summary>
    bool HandleAddEmeny(AttributeBase entity, int now) => throw new NotImplementedException();

    /// <summary>Whether anything else that waits does.</summary>
    bool HandleAddOther(AttributeBase entity, int now) => throw new NotImplementedException();
}
