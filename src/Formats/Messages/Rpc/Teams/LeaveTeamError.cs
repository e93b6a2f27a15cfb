namespace Tilewind.Formats.Messages.Rpc.Teams;

public enum LeaveTeamError
{
    LeaveTeamErrorNoError = 0,
    LeaveTeamErrorTeamNoExists = 1,
    LeaveTeamErrorNotMember = 2,
}
