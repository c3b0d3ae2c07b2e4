namespace Builder;

/// <summary>How the helpers of the night watch throw and show their tricks.</summary>
static class HelperMotions
{
    public static Motion[] Of(string helper) => [];
}
