namespace Brenk;

/// <summary>Shows its children but for those whose numbers the scripts have hidden.</summary>
public sealed class HideNodeByAstro : BaseMono
{
    static readonly HashSet<int> HideDict = [];

    public static void ClearHideDict() => HideDict.Clear();
    public static void AddHideIndex(int index) => HideDict.Add(index);
    public static bool IsHideNode(int index) => HideDict.Contains(index);

    protected override void InitMono() { }
    protected override void DestroyMono() { }

    protected override void OnEnable() => Hide();        // nobody is seen who goes a moment later
    protected override void Update(float seconds) => Hide();

    void Hide()
    {
        for (var i = 0; i < Owner.Children.Count; i++)
        {
            var child = Owner.Children[i];
            if (child.Active == IsHideNode(i))
                child.Active = !child.Active;
        }
    }
}
