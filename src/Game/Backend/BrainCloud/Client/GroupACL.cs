namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>What other players and members may do with a group.</summary>
public sealed record GroupACL(GroupACL.Access Other, GroupACL.Access Member)
{
    public enum Access
    {
        None = 0,
        ReadOnly = 1,
        ReadWrite = 2,
    }
}
