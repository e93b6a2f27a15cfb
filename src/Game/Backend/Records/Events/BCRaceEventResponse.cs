namespace Tilewind.Backend.Records.Events;

/// <summary>The reply of all four race scripts.</summary>
public sealed class BCRaceEventResponse : BCRunScriptResponse<BCUserRaceData>;
