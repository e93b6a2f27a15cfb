namespace Tilewind.Backend.Records.Account;

/// <summary>The reply of "/deeplinks/ConsumeLink" and "/deeplinks/RegisterLink".</summary>
public sealed class BCConsumeLinkResponse : BCRunScriptResponse<BCDeepLinkData>;
