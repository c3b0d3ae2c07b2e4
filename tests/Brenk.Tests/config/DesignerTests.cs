/*
 * Covers the reading of rows by their own code and the texts that stand for numbers in the tools.
 * Flat shows the first: ToObject hands it the text and a position, and it picks its fields itself.
 * The second test puts a table into ConfigMgr, which is shared, so Dispose replaces it with an
 * empty one.
 */
namespace Brenk.Tests;

/// <summary>What designers' tools ask of the tables.</summary>
public sealed class DesignerTests : IDisposable
{
    public void Dispose() => ConfigMgr.Add(new ConfigCfgTarget());

    sealed class Flat : IConfigItem
    {
        public object?[] Values = [];

        /// <summary>
        /// All calls move the same index forward, so the fields are read in the order in which they
        /// stand in the text.
        /// </summary>
        public override void LoadDataByJson(ref string json, ref int index) => Values =
        [
            BrenkConfigSerialize.GetString(ref json, ref index, "name"),
            BrenkConfigSerialize.GetInt(ref json, ref index, "count"),
            BrenkConfigSerialize.GetIntList(ref json, ref index, "ids"),
            BrenkConfigSerialize.GetFloatList(ref json, ref index, "times"),
            BrenkConfigSerialize.GetObjectList(ref json, ref index, "curve"),
            BrenkConfigSerialize.GetFloat(ref json, ref index, "speed"),
        ];
    }

    [Fact]
    public void RowsMayReadThemselves()
    {
        var rows = BrenkConfigSerialize.ToObject<Flat>(
            """{7:{"name":"tea","count":2,"ids":[1.5,3],"times":[1.5],"curve":[[0,1],[2]],"speed":2.5},8:{"name":"","count":-1,"ids":[],"times":[],"curve":[],"speed":0}}""")!;

        Assert.Equal([7, 8], rows.Keys);
        // In a list of whole numbers 1.5 is rounded to 2, while the nested lists keep their
        // numbers as long. Empty lists come back as null in the next row, but an empty string
        // stays one.
        Assert.Equal(["tea", 2, new List<int> { 2, 3 }, new List<float> { 1.5f }, new List<object?> { new List<object?> { 0L, 1L }, new List<object?> { 2L } }, 2.5f], rows[7].Values);
        Assert.Equal(["", -1, null, null, null, 0f], rows[8].Values);
        Assert.Null(BrenkConfigSerialize.ToObject<Flat>("{}"));
    }

    [Fact]
    public void NumbersHaveDescriptions()
    {
        var targets = new ConfigCfgTarget();
        targets.LoadObjectByText("""{1:{"conTypes":[5,2]},2:{"num":1}}""");
        ConfigMgr.Add(targets);

        // One line for each condition, in the order of the row; a row without conditions gives an
        // empty text.
        Assert.Equal("只取集火目标\n走得最远的排在前面", new SkillConfigShowAttribute().GetTargetsConTypeDesc(1));
        Assert.Equal("", new SkillConfigShowAttribute().GetTargetsConTypeDesc(2));
        // A number without a name comes back as text here, whereas EnumAttribute below gives null.
        // SkillTypeAttribute wants an int and throws on a string; BattlePVPSkillAttribute takes
        // the string.
        Assert.Equal(("SkillBuff", "SkillBuff", "3"), (new SkillTypeAttribute().GetDesc(4), new BattlePVPSkillAttribute().GetDesc("4"), new SkillTypeAttribute().GetDesc(3)));
        Assert.Throws<InvalidCastException>(() => new SkillTypeAttribute().GetDesc("4"));
        Assert.Equal(("Rect", null), (new EnumAttribute(typeof(eRangeType)).GetDesc(2), new EnumAttribute(typeof(eRangeType)).GetDesc(9)));
    }
}
