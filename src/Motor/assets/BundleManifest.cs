namespace Motor;

public sealed class BundleManifest
{
    public string[] DependenciesOf(string bundle) => throw new NotImplementedException();
}
