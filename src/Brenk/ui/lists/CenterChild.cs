namespace Brenk;

/// <summary>Brings one of the children of its scroll view's content to the middle.</summary>
public class CenterChild() : Centering(speed: 3, isCheckingAtOnce: true)
{
    protected override SceneObject Middle => Owner;

    // What is hidden counts only when everything is.
    protected override IEnumerable<SceneObject> Candidates
    {
        get
        {
            var children = Content!.Owner.Children;
            var shown = children.Where(child => child.Active && child.LocalScale != Vector3.Zero).ToList();
            return shown.Count > 0 ? shown : children;
        }
    }

    protected override ISCVCenter? FindView() => Owner.Get<ISCVCenter>();
}
