namespace Tilewind.Formats.Messages.Rpc.Teams;

public enum CreateTeamError
{
    CreateTeamErrorNoError = 0,
    CreateTeamErrorAlreadyInTeam = 1,
}
