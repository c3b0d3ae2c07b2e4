/*
 * Puts load on the border between Lua and .NET: three threads call one mixed script with random
 * seeds, while the test's own thread forces collections for 20 seconds. Each thread makes its own
 * states, so no state is shared between threads; only the list of failures is, and it is locked.
 */
using Motor.Lua;
using Xunit;

namespace Motor.Tests;

/// <summary>For changes of how memory is shared between Lua and .NET: a fault there may need many calls to show.</summary>
public class LuaSoakTests
{
    /// <summary>
    /// Kept has 50 slots, so a new seed often overwrites an old entry and turns its tower, function
    /// and vector into garbage while others still point to them through Next. The row with seed %
    /// 97 overflows the stack on purpose inside pcall, to show that the calls after it still work.
    /// </summary>
    const string Mixed = """
        local l, struct, pb = require 'lpeg', require 'struct', require 'pb'
        pb.load 'message Row { required int32 id = 1; repeated string names = 2; }'
        local digits = l.C(l.R('09')^1)
        Kept = {}
        function Mix(seed, tower)
          math.randomseed(seed)
          Kept[seed % 50] = { tower, S.Tower(seed), A.GiveVector() * 2, A.GiveLong('9007199254740993') }
          tower.Next, tower.Name = Kept[(seed + 7) % 50] and Kept[(seed + 7) % 50][1], 'tower ' .. seed
          tower.WhenHit = function() return tower end
          assert(tower:Shout('!') == 'TOWER ' .. seed .. '!')
          assert(not pcall(A.Fail, 'x') and not pcall(A.Run, error) and not pcall(A.Int, 'x'))
          assert(A.Add(seed, 1, function(a, b) return a + b end) == seed + 1)
          assert(coroutine.wrap(function() coroutine.yield(1) return A.GiveNested(30) end)() == 1)
          assert(digits:match(tostring(seed)) == tostring(seed))
          assert(struct.unpack('<I', struct.pack('<I', seed)) == seed)
          assert(pb.decode('Row', pb.encode('Row', { id = seed, names = { 'a', tower.Name } })).names[2] == tower.Name)
          if seed % 97 == 0 then pcall(function() local function deep() return 1 + deep(A.GiveVector()) end deep() end) end
          return Kept
        end
        """;

    /// <summary>
    /// Explicit tests run when asked for by choice, which keeps these 20 seconds out of a normal
    /// run.
    /// </summary>
    [Fact(Explicit = true)]
    public void MixedCallsSurviveCollections()
    {
        var end = DateTime.UtcNow.AddSeconds(20);
        var failures = new List<Exception>();
        var threads = Enumerable.Range(1, 3).Select(number => new Thread(() =>
        {
            // An exception that leaves a thread would end the whole process, so it is caught here
            // and checked after Join.
            if (Record.Exception(() => Mix(number, end)) is { } failure)
                lock (failures)
                    failures.Add(failure);
        })).ToList();

        threads.ForEach(thread => thread.Start());
        while (DateTime.UtcNow < end)
        {
            GC.Collect();
            Thread.Sleep(1);
        }

        threads.ForEach(thread => thread.Join());
        Assert.Empty(failures);
    }

    static void Mix(int number, DateTime end)
    {
        var random = new Random(number);
        while (DateTime.UtcNow < end)
        {
            using var scripts = new Scripts();
            scripts.Run(Mixed);
            using var mix = scripts.Lua.Function("Mix")!;
            // After 2000 rounds the state is disposed and a new one made, so closing a state with
            // many live objects is tested too.
            for (var round = 0; round < 2000; round++)
            {
                var seed = random.Next(1_000_000);
                var tower = new Shown.Tower(seed);
                var kept = mix.Call<LuaTable>(seed, tower);
                // Seed 123 lies in slot 23; its first entry must be the very object passed in, not
                // a copy or a tower from an earlier call.
                Assert.Same(tower, kept!.Get<LuaTable>(seed % 50)!.Get<object>(1));
                // About a third of the towers are destroyed while Kept still holds them, so Tick
                // has work while later rounds go on.
                tower.IsDestroyed = seed % 3 == 0;
                scripts.Lua.Tick();
            }
        }
    }
}
