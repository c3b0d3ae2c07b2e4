/*
 * Takes in kills and hands them on at a steady pace. Add queues a kill, Release passes one at a
 * time to BattleUIMgr, and that brings up a KillUIItem, which gives itself back when its time is
 * over. The timer runs only while there is news, and mIsRunning tells whether it does.
 */
namespace Brenk;

/// <summary>Who has beaten whom, by their heads, and whether it was one of the attacking side.</summary>
public readonly record struct KillData(string attackIcon, string defenseIcon, bool IsAttack) : UIPoolableData;

/// <summary>Tells of a kill. The attacking side stands on the left, whoever has won.</summary>
public sealed class KillUIItem : UIPoolableBase<KillData>
{
    const float Seconds = 2;
    static readonly Color Fallen = Color.Parse("#8C868073");

    protected override string MainAsset => ConstString.KillPrefab;

    protected override void InitBody()
    {
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_MAIN, Owner);
        RedUIItem.Stretch(Owner);
        _goMain!.SetLayers(Owner.Layer);
    }

    /// <summary>
    /// Starts the time anew for each use. It ends through BattleUIMgr and not by a plain dispose,
    /// so that a waiting notice can follow.
    /// </summary>
    protected override void Reset() => AddTime(Seconds, _ => BattleUIMgr.Instance.UnLoad(this));

    protected override void OnRefresh()
    {
        // attackIcon is the head of the one who won, not of the attacking side. If IsAttack is
        // false, the left therefore gets defenseIcon, darkened, and the right gets the winner.
        SetHead("img_icon_attack", Data.IsAttack ? Data.attackIcon : Data.defenseIcon, "51000005", isFallen: !Data.IsAttack);
        SetHead("img_icon_defense", Data.IsAttack ? Data.defenseIcon : Data.attackIcon, "59502006", isFallen: Data.IsAttack);
        UtilGameObject.FindChild<Image>(_goMain, "rect_KillR")?.Owner.Active = Data.IsAttack;
        UtilGameObject.FindChild<Image>(_goMain, "rect_KillL")?.Owner.Active = !Data.IsAttack;
    }

    void SetHead(string name, string icon, string otherwise, bool isFallen)
    {
        if (UtilGameObject.FindChild<Image>(_goMain, name) is not { } head)
            return;

        SpriteMgr.SetSprite(head, icon == "" ? otherwise : icon);
        head.Color = isFallen ? Fallen : Color.White;
    }
}

/// <summary>Spreads the news: not more than one kill in a second.</summary>
public sealed class PVPKillUIMgr : QSingleton<PVPKillUIMgr>
{
    readonly Queue<KillData> mQueue = [];
    readonly ComTimer mTimer = new();
    bool mIsRunning;

    public void Add(KillData data)
    {
        mQueue.Enqueue(data);
        if (mIsRunning)
            return;

        mIsRunning = true;
        mTimer.EveryTime(1, _ => Release());
        // The timer's first tick is a second away, so the first kill is handed on by hand.
        Release();
    }

    void Release()
    {
        // Kills at 0 and 0.2 seconds go out at 0 and 1; the tick at 2 finds nothing and stops the
        // timer.
        if (mQueue.TryDequeue(out var data))
            BattleUIMgr.Instance.Show<KillUIItem, KillData>(data, eBattleUIShowType.One);
        else
            Clear();
    }

    public void Clear()
    {
        mQueue.Clear();
        mTimer.Clear();
        mIsRunning = false;
    }
}
