namespace Tilewind.Backend.Records.Events;

/// <summary>The reply of "/comp_event/GetCompEventRemoteData".</summary>
public sealed class GetCompEventRemoteDataResponse : BCRunScriptResponse<GetCompEventRemoteData>;
