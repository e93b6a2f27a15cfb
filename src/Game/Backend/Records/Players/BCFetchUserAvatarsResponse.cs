namespace Tilewind.Backend.Records.Players;

/// <summary>The reply of "/avatars/FetchUserAvatars".</summary>
public sealed class BCFetchUserAvatarsResponse : BCRunScriptResponse<BCFetchUserAvatarsData>;
