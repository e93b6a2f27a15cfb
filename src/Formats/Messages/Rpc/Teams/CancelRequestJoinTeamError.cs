namespace Tilewind.Formats.Messages.Rpc.Teams;

public enum CancelRequestJoinTeamError
{
    CancelRequestJoinTeamErrorNoError = 0,
    CancelRequestJoinTeamErrorInTeam = 1,
    CancelRequestJoinTeamErrorTeamNoExists = 2,
    CancelRequestJoinTeamErrorCouldNotCancel = 3,
    CancelRequestJoinTeamErrorTeamType = 4,
}
