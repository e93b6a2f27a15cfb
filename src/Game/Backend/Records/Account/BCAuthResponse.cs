namespace Tilewind.Backend.Records.Account;

/// <summary>The reply of a sign-in.</summary>
public sealed class BCAuthResponse : BCResponse<BCAuthData>;
