namespace Brenk;

/// <summary>A row of a table. Its properties have the names that the table's files use; what a file leaves out is 0 or null.</summary>
public abstract class IConfigItem
{
    /// <summary>For rows that read themselves, see <see cref="BrenkConfigSerialize"/>.</summary>
    public virtual void LoadDataByJson(ref string json, ref int index) { }
}
