using Tilewind.Backend.BrainCloud;

namespace Tilewind.Backend.Records.Account;

/// <summary>The reply of "/configs/LoadConfigs".</summary>
public sealed class BCLoadConfigsResponse : BCRunScriptResponse<BCBasicResponseData<BCLoadConfigs>>;
