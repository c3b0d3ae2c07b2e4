/*
 * Asks the object itself at each call and keeps no table, so the answers follow what is attached
 * now.
 */
namespace Brenk;

/// <summary>Finds the filler of an object.</summary>
public static class AllReloadChildComponent
{
    public static ReloadChildCompoent? GetComponent(SceneObject go) => go.Get<ReloadChildCompoent>();
    public static bool ContainsKey(SceneObject go) => GetComponent(go) != null;
    public static void RemoveComponent(SceneObject go) => UtilGameObject.RemoveComponent<ReloadChildCompoent>(go);
}
