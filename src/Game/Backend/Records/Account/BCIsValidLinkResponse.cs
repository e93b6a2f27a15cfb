namespace Tilewind.Backend.Records.Account;

/// <summary>The reply of "/deeplinks/IsLinkValid".</summary>
public sealed class BCIsValidLinkResponse : BCRunScriptResponse<BCIsValidData>;
