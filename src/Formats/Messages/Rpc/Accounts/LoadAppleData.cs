using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc.Accounts;

/// <summary>Fetches what <see cref="SaveAppleData"/> has stored.</summary>
[Message]
public partial class LoadAppleData : CommandBase
{
    [Field(1)] public string? AppleId { get; set; }

    // Answer
    [Field(100)] public string? AppleIdToken { get; set; }
    [Field(101)] public string? AppleGivenName { get; set; }
    [Field(102)] public string? AppleFamilyName { get; set; }
    [Field(103)] public string? AppleEmail { get; set; }
}
