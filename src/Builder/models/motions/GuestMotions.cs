namespace Builder;

/// <summary>How guests live and fall in their own way.</summary>
static class GuestMotions
{
    public static Motion[] Of(string guest) => [];
}
