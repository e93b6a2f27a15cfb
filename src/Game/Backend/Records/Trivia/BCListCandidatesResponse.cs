namespace Tilewind.Backend.Records.Trivia;

/// <summary>The reply of "trivia_challenge/ListCandidates".</summary>
public sealed class BCListCandidatesResponse : BCRunScriptResponse<BCBasicResponseData<BCCandidatesData>>;
