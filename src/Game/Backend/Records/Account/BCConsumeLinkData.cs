using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Account;

/// <summary>Names the link to check or consume.</summary>
public readonly record struct BCConsumeLinkData([property: JsonPropertyName("uid")] string? Uid);
