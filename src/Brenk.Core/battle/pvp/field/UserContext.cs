namespace Brenk;

/// <summary>Who asks the field, and to whom he is on his way.</summary>
public sealed class UserContext
{
    public int ID { get; set; }
    public int TargetId { get; set; }

    /// <summary>Through whose cells he may go when there is no other way; 0: nobody's.</summary>
    public int HostId { get; set; }
}
