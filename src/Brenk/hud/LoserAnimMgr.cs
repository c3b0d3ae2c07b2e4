namespace Brenk;

/// <summary>
/// What a lost battle leaves behind: the tea store bursts, a light flies from it to every tower, and the tower's trick
/// fills up. So the player sees what he could still have done.
/// </summary>
public sealed class LoserAnimMgr : QSingleton<LoserAnimMgr>
{
    const string Folder = "Battle/Pendant/LoserAnim/loser_anim_effect";
    const string Burst = Folder + "_end_point.tmpl";
    const string Light = Folder + ".tmpl";
    const string Hit = Folder + "_target.tmpl";

    const float EffectSeconds = 1.5f;
    const float FillSeconds = 1;

    /// <summary>Seconds until it ends even if something of it is missing: the scripts wait for its end.</summary>
    const float Longest = 8;

    /// <summary>Units a second.</summary>
    const float _speed = 40;

    readonly List<SceneObject> mListToRemove = [];
    readonly List<Tween> mTweens = [];

    /// <summary>Grows with each end, so that whatever arrives late is dropped.</summary>
    int mRound;
    int mTowersLeft;
    LuaFunction? mCallback;

    static BattleDatas _data => BattleProxy.Instance.Datas;

    /// <summary>The three points of an arc.</summary>
    public static Vector3[] GetGlidePath(Vector3 begin, Vector3 end) =>
        [begin, Vec.Lerp(begin, end, 0.5f) with { Y = HeightOf(Vector3.Distance(begin, end)) }, end];

    static float HeightOf(float distance) => distance * 0.3f + 1;

    /// <summary>Calls back once, when all is over or cut short.</summary>
    public void Play(LuaFunction? callback)
    {
        Stop();
        mCallback = callback;
        if (_data.EndPointsMgr.EndPointList.FirstOrDefault() is not { } endPoint || _data.Towers.Count == 0)
        {
            Clear();
            return;
        }

        Later(Longest, Clear);
        var from = endPoint.PosCurrent;
        Show(Burst, from, burst => Later(EffectSeconds, () =>
        {
            GiveBack(burst);
            FlyToAll(from);
        }));
    }

    void FlyToAll(Vector3 from)
    {
        mTowersLeft = _data.Towers.Count;
        for (var i = 0; i < _data.Towers.Count; i++)
        {
            var tower = _data.Towers.GetIndex(i);
            Show(Light, from, light => Fly(light, from, tower));
        }
    }

    void Fly(SceneObject light, Vector3 from, AttributeTower tower)
    {
        var distance = Vector3.Distance(from, tower.PosCurrent);
        var curve = light.Get<AnimationCurveCom>()?.Curve ?? Curve.Straight();
        var now = from;
        Add(Tween.Run(() => from, place => now = place, tower.PosCurrent, distance / _speed, light).Ease(Easing.Linear).OnStep(() =>
        {
            var share = distance > 0 ? Vector3.Distance(now, from) / distance : 1;
            light.Position = now with { Y = curve.At(share) * HeightOf(distance) };
        }).OnDone(() =>
        {
            GiveBack(light);
            HitTower(tower);
        }));
    }

    void HitTower(AttributeTower tower) => Show(Hit, tower.PosCurrent, hit => Later(EffectSeconds, () =>
    {
        GiveBack(hit);
        FillEnergy(tower);
    }));

    void FillEnergy(AttributeTower tower)
    {
        if (tower.Skills?.ActiveSkillList is not { Count: > 0 } tricks)
        {
            EndTower();
            return;
        }

        var needed = tricks[Math.Min(1, tricks.Count - 1)].NeedEnergy;
        Add(Tween.Run(() => tower.CurEnergy, energy =>
        {
            tower.CurEnergy = energy;
            Stage.Current.Refresh(tower);
        }, needed, FillSeconds).OnDone(EndTower));
    }

    void EndTower()
    {
        if (--mTowersLeft == 0)
            Clear();
    }

    /// <summary>Ends it at once.</summary>
    public void Clear()
    {
        // All is in order again before the scripts hear of it: they may play the next one.
        var callback = mCallback;
        mCallback = null;
        Stop();
        callback?.CallOnce();
    }

    /// <summary>The same without a word to the scripts.</summary>
    internal void Stop()
    {
        mRound++;
        mTweens.ForEach(tween => tween.Kill());
        mTweens.Clear();
        foreach (var effect in mListToRemove)
        {
            if (effect.IsAlive())
                ModelPoolMgr.Instance.UnLoad(effect);
        }

        mListToRemove.Clear();
        mCallback?.Dispose();
        mCallback = null;
    }

    void Show(string path, Vector3 at, Action<SceneObject> then)
    {
        var round = mRound;
        ModelPoolMgr.Instance.LoadWithInitPos(path, at, ResourceRefType.Effect, (effect, _) =>
        {
            mListToRemove.Add(effect);
            then(effect);
        }, () => round == mRound);
    }

    void GiveBack(SceneObject effect)
    {
        mListToRemove.Remove(effect);
        ModelPoolMgr.Instance.UnLoad(effect);
    }

    void Later(float seconds, Action then) => Add(new Sequence().Wait(seconds).Then(then));
    void Add(Tween tween) => mTweens.Add(tween);
}
