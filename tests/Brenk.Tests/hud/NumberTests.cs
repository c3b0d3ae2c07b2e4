/*
 * Drives the managers and pools behind the short texts and effects of a battle and looks at the
 * labels that result. Some tests call UpdateLogic themselves to count what begins in a frame,
 * while others step the whole game until an object is created or given back. The game and its
 * pools are shared with other tests, so those that take texts or effects from a pool finish with
 * EndAll, and log checks skip the lines that were there before.
 */
namespace Brenk.Tests;

/// <summary>Numbers that fly up over the field.</summary>
[Collection(RunningGame.Collection)]
public class NumberTests(RunningGame game)
{
    [Fact]
    public void FiveBeginInAFrameAndThirtyAreInTheAir()
    {
        var numbers = DamageTextMgr.Instance;
        // The count is static, so texts left by an earlier test have to end before this one counts
        // from zero.
        game.RunUntil(() => DamageText.TextCount == 0, 300);
        for (var i = 0; i < 40; i++)
            numbers.ShowDamage(Vector3.Zero, i, eDamageTextType.Normal);
        var begun = new List<int>();
        // Of 40 numbers five begin per call, so the sixth call reaches 30 and the seventh adds
        // none, though ten are still waiting. The game isn't stepped in between.
        for (var frame = 0; frame < 7; frame++)
        {
            numbers.UpdateLogic();
            begun.Add(DamageText.TextCount);
        }

        Assert.Equal([5, 10, 15, 20, 25, 30, 30], begun);
        EndAll();
    }

    /// <summary>One without a template would be a silent gap.</summary>
    [Fact]
    public void EveryKindIsSeen()
    {
        var (numbers, known) = (DamageTextMgr.Instance, game.Log.Count);
        var kinds = Enum.GetValues<eDamageTextType>();
        foreach (var kind in kinds)
            numbers.ShowDamage(Vector3.Zero, 7, kind);
        // With five beginning per call, five calls have room for 25 texts.
        for (var frame = 0; frame < 5; frame++)
            numbers.UpdateLogic();
        Assert.Equal(kinds.Length - 1, DamageText.TextCount);       // there is one sum at a time
        game.Step(10);
        Assert.Equal(kinds.Length - 1, DamageText.TextCount);
        var tilts = DamageTextMgr.Instance.Root.GetAllInChildren<DamageTextConfig>(inactive: false).Select(text => text.Owner.Euler.Z).ToList();
        // Angles are read from 0 to 360, so a tilt of -8 comes back as 352; that is why small
        // tilts lie below 10.1 or above 349.9. More than ten different values show that the texts
        // don't share one tilt.
        Assert.True(tilts.Distinct().Count() > 10 && tilts.All(tilt => Math.Abs(tilt) < 10.1f || tilt > 349.9f));
        Assert.DoesNotContain(game.Log.Skip(known), line => line.Level == LogLevel.Error);
        EndAll();
    }

    [Theory]
    [InlineData("en", "Critical 51")]
    [InlineData("zh", "暴击 51")]
    public void ACriticalHitSpeaksThePlayersLanguage(string language, string shown)
    {
        game.Run($"SetLanguage('{language}')");
        DamageTextMgr.Instance.ShowDamage(Vector3.Zero, 51, eDamageTextType.PVECrit);
        DamageTextMgr.Instance.UpdateLogic();
        game.RunUntil(() => DamageTextMgr.Instance.Root.GetAllInChildren<Label>(inactive: false).Any(label => label.Text == shown), 60);
        // The language belongs to the shared game and is set back for the tests that follow.
        game.Run("SetLanguage('zh')");
        EndAll();
    }

    /// <summary>
    /// The second and third case differ in the debuff flag alone, so a value that rises still gets
    /// the other colour when it harms. The first gets that colour by its negative value.
    /// </summary>
    [Theory]
    [InlineData(-1, false, 0, "textHong")]
    [InlineData(1, false, 1, "textLan")]
    [InlineData(1, true, 1, "textHong")]
    public void WordsOfBuffsHaveTheColourOfWhatTheyDo(float value, bool isDebuff, int side, string shown)
    {
        var data = new BuffAttriData(new BuffTipData(1, "", "slower", value, isDebuff, null, null), Vector3.Zero, side);
        var tip = UIPoolableFactory.Get<BuffAttriTip, BuffAttriData>(data);
        game.RunUntil(() => tip.IsCreated);
        // Labels for the colours lie side by side in the tip, and just one may be active; its name
        // tells which colour was chosen.
        var words = Assert.Single(tip.Owner.GetAllInChildren<Label>(inactive: false));
        Assert.Equal((shown, "slower"), (words.Name, words.Text));

        // Mirrored for one side, but readable for both.
        var turn = tip.Owner.GetInChildren<ClipPlayer>(inactive: true)!.Owner.Find("Side1")!;
        // Side 0 scales the outer part by -1 and the inner one by -1 again, which makes 1 for the
        // words. On side 1 both factors are 1.
        Assert.Equal((side == 0 ? -1 : 1, 1), (turn.LocalScale.X, turn.LocalScale.X * turn.Find("top/turn/Side2")!.LocalScale.X));
        EndAll();
    }

    [Fact]
    public void WhatPlaysOnceGoesByItself()
    {
        var known = game.Log.Count;
        var miss = UIPoolableFactory.Get<InvinsibleText, MissTextData>(new MissTextData(Vector3.One));
        var effect = UIPoolableFactory.Get<FloatEffect, FloatEffectData>(new FloatEffectData(800041, Vector3.One));
        game.RunUntil(() => miss.IsCreated && effect.IsCreated);
        Assert.Equal((Vector3.One, ConstLayer.FxLayer), (effect.Owner.Position, effect.Owner.Layer));
        // Nobody gives the two back here; they have to return to their pools by themselves within
        // the limit.
        game.RunUntil(() => miss.IsGivenBack && effect.IsGivenBack, 300);
        Assert.DoesNotContain(game.Log.Skip(known), line => line.Level == LogLevel.Error);
        EndAll();
    }

    [Theory]
    [InlineData(0, "gold")]
    [InlineData(2, "leaf")]
    [InlineData(9, "ember")]
    public void EveryCampHasItsBackdropUntilTheBattleEnds(int camp, string shown)
    {
        PVPActiveSkillBgMgr.Instance.Show(camp);
        PVPActiveSkillBgMgr.Instance.Hide();
        game.Step(10);
        Assert.Null(Scenes.Find("prefab_active_skill_bg"));     // it was over before it had been loaded

        PVPActiveSkillBgMgr.Instance.Show(camp);
        game.RunUntil(() => Scenes.Find("prefab_active_skill_bg") != null);
        // Single also fails if two variants are active at once, so the one before must have been
        // switched off.
        Assert.Equal(shown, Assert.Single(Scenes.Find("prefab_active_skill_bg")!.Find("root")!.Children, variant => variant.Active).Name);
        BattleHud.Clear();
        // No frame is stepped after the clearing, so the backdrop has to be gone when Clear
        // returns.
        Assert.Null(Scenes.Find("prefab_active_skill_bg"));
    }

    // Spares would count as a leak elsewhere.
    static void EndAll()
    {
        UIPoolableFactory.Clear();
        // A kind without a look would fail here, since its pool is read from the look.
        foreach (var kind in Enum.GetValues<eDamageTextType>())
            GOMonoPoolMgr.Instance.Clear(DamageTextLook.Of(kind)!.Pool);
        // These pools go by the name of the class. A test that takes another pooled class has to
        // add its name here, or its spares stay behind.
        foreach (var pool in new[] { nameof(BuffAttriTip), nameof(InvinsibleText), nameof(FloatEffect) })
            GOMonoPoolMgr.Instance.Clear(pool);
    }
}
