namespace Tilewind.Backend.Records.Trivia;

/// <summary>The reply of starting, answering or nudging a challenge.</summary>
public sealed class BCChallengeResponse : BCRunScriptResponse<BCBasicResponseData<BCChallengeData>>;
