namespace Brenk;

// Loose objects on the layers, known to scripts by number.
public sealed partial class ViewMgr
{
    public ulong AddPrefabByPath(string path, CANVAS_TAG layer) => throw new NotImplementedException();
    public void DestroyPrefabByAudoID(ulong id) => throw new NotImplementedException();
}
