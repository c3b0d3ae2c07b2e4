/*
 * Remembers which entity has the focus. SetFocus stores its id and has End run after the given
 * frames; End lifts the pause and the skill's target before it forgets the id.
 */
namespace Brenk;

/// <summary>The lighter half pause: for a while, one entity alone goes on.</summary>
public static class FocusMgr
{
    const int Nobody = -1;

    public static int CurrentID { get; private set; } = Nobody;
    public static bool IsFocusing => CurrentID != Nobody;

    public static void SetFocus(int id, int focusFrames)
    {
        CurrentID = id;
        BattleModel.Instance.RunFrame(focusFrames, static id => End((int)id!), id);
    }

    static void End(int id)
    {
        var datas = PVPController.Instance.DatasInstance;
        PVPHalfPauseMgr.ClearPause();
        PVPHalfPauseMgr.ClearActiveSkillTarget(datas.Get(id), datas);
        Clear();
    }

    /// <summary>
    /// Only the id goes; the pause is lifted in End.
    /// </summary>
    public static void Clear() => CurrentID = Nobody;
}
