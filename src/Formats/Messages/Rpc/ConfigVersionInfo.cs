using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc;

/// <summary>One configuration file.</summary>
[Message]
public partial class ConfigVersionInfo
{
    /// <summary>Name under which the client keeps it.</summary>
    [Field(1)] public string? Filename { get; set; }

    [Field(2)] public string? Hash { get; set; }

    [Field(3)] public string? Name { get; set; }

    /// <summary>The file itself.</summary>
    [Field(4)] public byte[]? Data { get; set; }
}
