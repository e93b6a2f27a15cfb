using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc.Teams;

/// <summary>Fetches the teams with the highest scores.</summary>
public sealed class TopTeamsCommand : RpcCommand<TopTeams>;
