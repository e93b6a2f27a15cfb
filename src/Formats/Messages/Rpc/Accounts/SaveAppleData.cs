using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc.Accounts;

/// <summary>Stores the details that Apple provides only at the first sign-in.</summary>
[Message]
public partial class SaveAppleData : CommandBase
{
    [Field(1)] public string? AppleId { get; set; }
    [Field(2)] public string? AppleIdToken { get; set; }
    [Field(3)] public string? AppleGivenName { get; set; }
    [Field(4)] public string? AppleFamilyName { get; set; }
    [Field(5)] public string? AppleEmail { get; set; }
}
