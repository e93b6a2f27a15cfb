namespace Tilewind.Player.Login;

/// <summary>How a platform sign-in ended. Exactly one of the three members is set.</summary>
public sealed record LoginResultData(bool Cancelled = false, bool Success = false, string Error = "");
