using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc.Accounts;

/// <summary>The game goes to the background.</summary>
[Message]
public partial class LeavingApp : CommandBase;
