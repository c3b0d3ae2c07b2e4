namespace Brenk;

/// <summary>
/// A table whose rows are found by their id. Its file is named after its class: <see cref="ConfigCfgSkill"/> is
/// "Config/Json/Gen/CfgSkill.txt". Everybody gets the same rows, so nobody changes them.
/// </summary>
public abstract class ConfigTable<TKey, TRow> : IGameConfig where TKey : notnull where TRow : IConfigItem, new()
{
    const int RowsAtOnce = 500;

    readonly HashSet<TKey> mMissing = [];       // that somebody has asked for

    protected ConfigTable() => ConfigName = "Json/Gen/" + GetType().Name["Config".Length..];

    public Dictionary<TKey, TRow> m_mapDic { get; private set; } = [];

    /// <summary>The row; a missing one is logged, but once. 0 stands for none in all tables.</summary>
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
        lock (mMissing)
            mMissing.Clear();
    }

    protected virtual TRow? Miss(TKey id)
    {
        if (EqualityComparer<TKey>.Default.Equals(id, default))
            return null;

        lock (mMissing)
        {
            if (mMissing.Add(id))
                Logger.LogError($"这个配置{ConfigName}的没有id:{id}，谁配谁背锅 ({GetType().Name["Config".Length..]} has no row {id})");
        }

        return null;
    }
}
