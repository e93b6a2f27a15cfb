namespace Tilewind.LocalServer;

/// <summary>The reason codes of refused calls.</summary>
public static class Reason
{
    // The client reacts to these.
    public const int SessionExpired = 40303;
    public const int NoSession = 40304;
    public const int MissingRecord = 40345;
    public const int BannedFromGroup = 40456;
    public const int GroupIsFull = 40457;
    public const int GroupNotFound = 40692;

    // The client only logs these.
    public const int BadInput = 41001;
    public const int UnknownCall = 41002;
    public const int BadSignature = 41003;
    public const int WrongPassword = 41004;
    public const int NotAllowed = 41005;
    public const int NotAMember = 41006;
    public const int AlreadyInGroup = 41007;
    public const int GroupIsClosed = 41008;
    public const int VersionMismatch = 41009;
}
