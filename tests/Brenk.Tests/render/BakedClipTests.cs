/*
 * Bakes the clips of a unit into vertex lists and checks that each player shows the frame due to
 * its own start, not one shared by the crowd. Make builds a player with the renderer it draws
 * through, and Corners reads the vertices shown there. Names and baked clips are kept in shared
 * places, so Dispose takes out what a test put in.
 */
namespace Brenk.Tests;

/// <summary>Crowds play clips that were made into meshes before.</summary>
[Collection(RunningGame.Collection)]
public sealed class BakedClipTests(RunningGame game) : IDisposable
{
    const int Kind = 1;
    const string Unit = "Battle/Role/2001.tmpl";

    public void Dispose()
    {
        SampAnimSystem.Instance.Remove(Unit);
        MeshAnimation.MILITARY_PREFAB_NAMES[Kind] = "";
    }

    [Fact]
    public void EachShowsItsOwnFrame()
    {
        MeshAnimation.MILITARY_PREFAB_NAMES[Kind] = Unit;
        SampAnimSystem.Instance.Add(Unit, 0.1f, ["stand", "run"]);
        var clip = SampAnimSystem.Instance.GetPrefabAnimInfo(Unit)!.m_kVertices["run"];
        Assert.InRange(clip.m_iNumFrames, 3, 100);

        var (first, second) = (Make(), Make());
        first.PlayAnimation("run");
        game.Step(10);
        second.PlayAnimation("run");
        game.Step(2);

        // The mesh list holds the frames end to end, so its first m_iNumVertices entries are frame
        // 0, which the second player still shows after two steps.
        Assert.Equal(clip.m_kMeshList[..clip.m_iNumVertices], Corners(second));
        Assert.NotEqual(Corners(second), Corners(first));
        // The first is ten steps ahead and must match one whole baked frame, not a mixture.
        Assert.Contains(Corners(first), clip.m_kMeshList.Chunk(clip.m_iNumVertices));

        first.Stop();
        // Corners makes a new array, so this picture can't change along with the mesh.
        var still = Corners(first);
        game.Step(20);
        Assert.Equal(still, Corners(first));
        first.Owner.Destroy();
        second.Owner.Destroy();
        game.Step();
    }

    [Fact]
    public void ScriptsMayAskForTheCrowdOfTheGame()
    {
        MeshAnimation.GenerateAnimationCache();
        Assert.Equal(["die", "hurt", "run", "stand"], SampAnimSystem.Instance.GetPrefabAnimInfo(MeshAnimation.MILITARY_PREFAB_NAMES[0])?.m_kVertices.Keys.Order());
        MeshAnimation.ReleaseAnimationCache();
    }

    static MeshAnimation Make()
    {
        var owner = new SceneObject("crowd");
        var player = owner.Add(new MeshAnimation { m_kMeshHolder = owner.Add(new MeshRenderer()) });
        player.SetPrefab(Kind);
        return player;
    }

    static Vector3[] Corners(MeshAnimation player) => [.. player.m_kMeshHolder!.Mesh!.Vertices];
}
