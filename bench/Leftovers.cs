/*
 * Looks for leaks by comparing the same counts after 3 evenings and after 20 in one game. Evenings
 * plays them, Held takes the counts with and without pools, and Print puts early and late side by
 * side for a reader to judge; nothing fails by itself.
 */
using Brenk;
using Brenk.Tests;

namespace Bench;

/// <summary>What many evenings leave behind. Pools keep as much as was ever needed at the same time, so they are counted apart.</summary>
static class Leftovers
{
    const int Few = 3, Many = 20;

    public static void Run()
    {
        Row.Title($"{Many} contests and {Many} nights in turn, compared with {Few}");
        using var game = new Headless(Setup.Options());
        game.RunUntil(() => LuaPanel.TryFindPanel("Main"), 2000);
        var evenings = new Evenings(game);
        evenings.Play(Few);
        // The left call runs first, so Now counts the pools before WithoutPools gets hold of the
        // game.
        var (earlyPools, early) = (Held.Now(), Held.WithoutPools(game));
        // Plays the 17 that are missing, so the late counts stand for 20 in all.
        evenings.Play(Many - Few);
        var (latePools, late) = (Held.Now(), Held.WithoutPools(game));

        Print("objects", early.Objects, late.Objects, "the same");
        Print("objects with those in pools", earlyPools.Objects, latePools.Objects, "about the same");
        Print("KB of textures", early.Textures >> 10, late.Textures >> 10, "about the same");
        Print("KB of the scripts' memory", (long)early.Scripts, (long)late.Scripts, "about the same");
        Print("KB of all other memory", early.Memory >> 10, late.Memory >> 10, "about the same");
    }

    static void Print(string what, long early, long late, string wanted) => Row.Print(what, $"{early} {late}", wanted);
}
