namespace Tilewind.Backend.Records.Events;

/// <summary>The reply of "/comp_event/GetSingleEventRemoteData".</summary>
public sealed class BCGameEventUpdateResponse : BCRunScriptResponse<BCGameEventUpdateData>;
