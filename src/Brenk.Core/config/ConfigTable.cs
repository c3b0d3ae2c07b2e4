namespace Brenk;

/// <summary>
/// A table whose rows are found by their id. Its file is named after its class: <see cref="ConfigCfgSkill"/> is
/// "Config/Json/Gen/CfgSkill.txt". Everybody gets the same rows, so nobody changes them.
/// </summary>
public abstract class ConfigTable<TKey, TRow> : IGameConfig where TKey : notnull where TRow : IConfigItem, new()
{
    const int RowsAtOnce = 500;

    protected ConfigTable() => ConfigName = "Json/Gen/" + GetType().Name["Config".Length..];

    public Dictionary<TKey, TRow> m_mapDic { get; private set; } = [];

    /// <summary>The row; a missing one is logged.</summary>
    public TRow? GetItem(TKey id) => GetItemNoCheck(id) ?? Miss(id);

    /// <summary>The row, for ids that may well be missing.</summary>
    public TRow? GetItemNoCheck(TKey id) => m_mapDic.TryGetValue(id, out var row) ? row : null;

    public bool IsExist(TKey id) => m_mapDic.ContainsKey(id);

    protected override void LoadObject(string json)
    {
        var rows = new Dictionary<TKey, TRow>();
        ReadRows<TKey>(json, (id, ref reader) =>
        {
            rows[id] = RowReader<TRow>.Read(ref reader);

            // Rows stay for ever, and sorting out thousands of them at once would stop all threads for a tenth of a second.
            if (rows.Count % RowsAtOnce == 0)
                GC.Collect(1);
        });
        m_mapDic = rows;
    }

    protected virtual TRow? Miss(TKey id)
    {
        Logger.LogError($"这个配置{ConfigName}的没有id:{id}，谁配谁背锅");
        return null;
    }
}
