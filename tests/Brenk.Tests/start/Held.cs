namespace Brenk.Tests;

/// <summary>What the game holds, the garbage left out. The scripts' memory is in KB, the other in bytes.</summary>
public readonly record struct Held(int Objects, long Textures, double Scripts, long Memory)
{
    public static Held Now()
    {
        UtilLua.CheckGC();
        using var count = LuaMgr.Instance.GetFunction("collectgarbage")!;
        return new(Engine.Stats.Objects, Engine.Stats.TextureBytes, count.Call<double>("count"), GC.GetTotalMemory(forceFullCollection: true));
    }

    /// <summary>The same without what waits in pools for its next use: there are as many as were ever needed at the same time.</summary>
    public static Held WithoutPools(Headless game)
    {
        ModelPoolMgr.Instance.Clear();
        GOMonoPoolMgr.Instance.Pools.Clear();
        game.Step();
        return Now();
    }
}
