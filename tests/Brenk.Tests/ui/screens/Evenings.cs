/*
 * Loads a Lua script into the running game and lets it play whole evenings without clicks. Play
 * starts a Lua coroutine through BeginEvening and steps the game until IsEveningOver says it is
 * done. Within the coroutine each step polls the screens once a frame, so it goes on as soon as
 * the game is ready. The flag isOver is what the two sides share.
 */
namespace Brenk.Tests;

/// <summary>A player's evenings in fast motion, each from the first spirit's entry to the title: a whole tea contest and a whole night.</summary>
public sealed class Evenings
{
    /// <summary>
    /// Helpers maps a stand to the helper built there, so stand 5 gets 1002. Each poll of the night
    /// tries the stands that are still empty again, until the result sheet is awake.
    /// </summary>
    const string Script = """
        local U, Helpers = Brenk.UtilLua, { [5] = 1002, [6] = 1003, [1] = 1001, [2] = 1002, [3] = 1003 }
        local isOver

        local function comes(check)
          while not check() do Wait(0) end
          Wait(1)
        end
        local function goes(name)
          Screens.Result:Leave(name)
          comes(function() return Shown() == name end)
        end
        local function hasResult() return Screens.Result and Screens.Result.isAwake end

        local function compete()
          U.OpenFacade('BattlePVP', false)
          comes(function() return Screens.BattlePVP and Screens.BattlePVP.hasBegun end)
          Screens.BattlePVP:SetAuto(true)
          Screens.BattlePVP:SetSpeed(2)
          comes(hasResult)
          goes('Lineup')
        end

        local function watch()
          U.OpenFacade('BattlePVE', false, 1)
          comes(function() return Screens.BattlePVE and Screens.BattlePVE.hasBegun end)
          Screens.BattlePVE:SetAuto(true)
          Screens.BattlePVE:SetSpeed(3)
          comes(function()
            for stand, kind in pairs(Helpers) do
              if not Battle.towers[stand] then Battle.Build(kind, stand) end
            end
            return hasResult()
          end)
          goes('Maps')
        end

        function IsEveningOver() return isOver end
        function BeginEvening()
          isOver = false
          Run(function()
            compete()
            watch()
            Go('Main')
            comes(function() return Shown() == 'Main' end)
            isOver = true
          end)
        end
        """;

    readonly Headless mGame;

    public Evenings(Headless game)
    {
        mGame = game;
        OwnScripts.Run("Evenings", Script);
    }

    /// <summary>
    /// Evenings run one after another. BeginEvening clears isOver before it starts its coroutine,
    /// so the end of the last evening cannot be taken for the end of this one.
    /// </summary>
    public void Play(int count)
    {
        using var begin = LuaMgr.Instance.GetFunction("BeginEvening")!;
        using var isOver = LuaMgr.Instance.GetFunction("IsEveningOver")!;
        for (var i = 0; i < count; i++)
        {
            begin.Call<object>();
            mGame.RunUntil(() => isOver.Call<bool>(), 50_000);
        }
    }
}
