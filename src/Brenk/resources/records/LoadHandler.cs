namespace Brenk;

/// <summary>Takes something that was loaded, and the value that the caller gave along. Whoever keeps the resource retains it.</summary>
[Lua]
public delegate void LoadHandler(Resource obj, object? datas);

/// <summary>Takes everything that was asked for together, in the order it was asked for.</summary>
public delegate void LoadHandlers(List<Resource> obj, object? datas);

/// <summary>Takes a resource that nobody uses any more.</summary>
[Lua]
public delegate void ZeroRefAsset(Resource res);
