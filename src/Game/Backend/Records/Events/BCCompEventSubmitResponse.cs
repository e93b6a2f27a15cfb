namespace Tilewind.Backend.Records.Events;

/// <summary>The reply of "/comp_event/SubmitCompEventScore".</summary>
public sealed class BCCompEventSubmitResponse : BCRunScriptResponse<BCCompEventLeaderboardData>;
