namespace Tilewind.Backend.Records.Trivia;

/// <summary>The reply of "trivia_challenge/ClaimChallenge".</summary>
public sealed class BCListChallengesResponse : BCRunScriptResponse<BCBasicResponseData<BCChallengesData>>;
