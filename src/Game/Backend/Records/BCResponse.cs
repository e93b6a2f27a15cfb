using System.Text.Json.Nodes;

namespace Tilewind.Backend.Records;

/// <summary>A reply whose data is left as untyped JSON.</summary>
public sealed class BCResponse : BCResponse<JsonNode>;
