namespace Tilewind.Backend.Records.Events;

/// <summary>The reply of "/sweepstakes/SubmitScore".</summary>
public sealed class BCSweepstakesEventResponse : BCRunScriptResponse<BCSweepstakesEventData>;
