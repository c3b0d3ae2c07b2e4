namespace Brenk;

/// <summary>Callbacks that do something.</summary>
public delegate void GameVoidAction();
public delegate void GameVoidAction<T>(T a);
public delegate void GameVoidAction<T1, T2>(T1 a, T2 b);
public delegate void GameVoidAction<T1, T2, T3>(T1 a, T2 b, T3 c);
public delegate void GameVoidAction<T1, T2, T3, T4>(T1 a, T2 b, T3 c, T4 d);

/// <summary>Callbacks that answer a question.</summary>
public delegate bool GameBoolAction();
public delegate bool GameBoolAction<T>(T a);
public delegate bool GameBoolAction<T1, T2>(T1 a, T2 b);

/// <summary>Callbacks that give a text.</summary>
public delegate string GameStringAction();
public delegate string GameStringAction<T>(T a);
public delegate string GameStringAction<T1, T2>(T1 a, T2 b);
