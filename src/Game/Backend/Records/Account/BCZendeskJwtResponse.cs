namespace Tilewind.Backend.Records.Account;

/// <summary>The reply of "ZendeskAuthenticate".</summary>
public sealed class BCZendeskJwtResponse : BCRunScriptResponse<BCZendeskJwtResponseData>;
