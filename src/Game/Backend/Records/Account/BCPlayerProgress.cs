namespace Tilewind.Backend.Records.Account;

/// <summary>The input of "/progress/SaveProgress"; the profile map is null while the profile has no changes.</summary>
public readonly record struct BCPlayerProgress(BCPlayerProgressEntity Progress, IDictionary<string, object?>? Profile);
