namespace Brenk;

/// <summary>Records of how skills look, in a file's list and by their ids.</summary>
public abstract class LookRecords<T> where T : class, ILookRecord
{
    /// <summary>What the file holds.</summary>
    public List<T> list { get; set; } = [];

    public Dictionary<int, T> Dict { get; } = [];

    /// <summary>Makes the records of the list findable; of two with one id the first counts.</summary>
    public void InitDict()
    {
        Dict.Clear();
        foreach (var item in list)
        {
            if (!Dict.TryAdd(item.Id, item))
                Logger.LogError($"重复ID{item.Id}");
        }
    }

    public virtual void AddItem(T item)
    {
        if (Dict.TryAdd(item.Id, item))
            list.Add(item);
        else
            Logger.LogError($"不能添加重复id{item.Id}");
    }

    public void RemoveItem(T item)
    {
        list.Remove(item);
        Dict.Remove(item.Id);
    }

    public void ClearData()
    {
        list.Clear();
        Dict.Clear();
    }

    public bool IsExist(int id) => Dict.ContainsKey(id);
}
