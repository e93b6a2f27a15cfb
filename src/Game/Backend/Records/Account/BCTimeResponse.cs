namespace Tilewind.Backend.Records.Account;

/// <summary>The reply of the time service.</summary>
public sealed class BCTimeResponse : BCResponse<BCTimeData>;
