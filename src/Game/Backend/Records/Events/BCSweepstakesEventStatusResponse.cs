namespace Tilewind.Backend.Records.Events;

/// <summary>The reply of "/sweepstakes/GetEventStatus".</summary>
public sealed class BCSweepstakesEventStatusResponse : BCRunScriptResponse<BCSweepstakesEventStatusData>;
