using Tilewind.LocalServer.Failures;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer;

/// <summary>The options that a host passes to the <see cref="StandInServer"/>.</summary>
public sealed class ServerOptions
{
    public required TimeProvider Clock { get; init; }

    public required IServerStore Store { get; init; }

    public required ServerTables Tables { get; init; }

    /// <summary>The address under which clients reach the server. It ends in a slash.</summary>
    public required string Address { get; init; }

    /// <summary>The computer players follow from it.</summary>
    public ulong Seed { get; init; } = 1;

    public string AppId { get; init; } = "";

    public string AppSecret { get; init; } = "";

    public string ChecksumPrefix { get; init; } = "";

    public string ChecksumSuffix { get; init; } = "";

    public Faults Faults { get; init; } = new();

    /// <summary>Called, on any thread, for damaged state and for bugs in a handler.</summary>
    public Action<string>? ReportTrouble { get; init; }
}
