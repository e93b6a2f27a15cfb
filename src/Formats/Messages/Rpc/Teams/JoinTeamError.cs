namespace Tilewind.Formats.Messages.Rpc.Teams;

public enum JoinTeamError
{
    JoinTeamErrorNoError = 0,
    JoinTeamErrorTeamNoExists = 1,
    JoinTeamErrorAlreadyInTeam = 2,
    JoinTeamErrorAlreadyMember = 3,
    JoinTeamErrorPrivateTeam = 4,
    JoinTeamErrorClosedTeam = 5,
    JoinTeamErrorFullTeam = 6,
    JoinTeamErrorKickedFromTeam = 7,
}
