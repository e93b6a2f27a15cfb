namespace Tilewind.Backend.Records.Account;

/// <summary>The reply of "/progress/SaveProgress".</summary>
public sealed class BCSaveProgressResponse : BCRunScriptResponse<BCSaveProgressDataResponse>;
