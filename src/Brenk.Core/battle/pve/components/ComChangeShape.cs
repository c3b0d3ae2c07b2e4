namespace Brenk;

/// <summary>A tower is about to take another shape.</summary>
public sealed class ComChangeShape : ICom
{
    int mResId;
    float mInShapeTime;
    int mSkillId;
    int mInitSkillId;

    /// <summary>The model of the new shape.</summary>
    public int ResId => mResId;

    /// <summary>Frames until the change.</summary>
    public int changeFrames { get; set; }

    public void SetData(int res, float time, int skillId, int initSkill)
    {
        mResId = res;
        mInShapeTime = time;
        mSkillId = skillId;
        mInitSkillId = initSkill;
        changeFrames = UtilBattle.GetFrameByTime(Const.TowerChangeModelTime);
    }

    /// <summary>Changes it, and casts what the new shape begins with.</summary>
    public void ChangeShape(AttributeTower tower)
    {
        tower.ChangeShape(mResId, mInShapeTime, mSkillId);
        tower.Skills?.CastSkillById(mInitSkillId, tower, BattleProxy.Instance.Datas);
    }

    protected override void OnDispose() => (mResId, mInShapeTime, mSkillId, mInitSkillId, changeFrames) = (0, 0, 0, 0, 0);
}
