using Tilewind.Backend.Rpc;
using Tilewind.Formats.Messages.Rpc.Teams;

namespace Tilewind.DevTools.RpcTester.TeamCommands;

/// <summary>Fetches the teams with the highest scores.</summary>
public sealed class TopTeamsCommand : RpcCommand<TopTeams>;
