namespace Tilewind.Formats.Messages.Rpc.Teams;

public enum FetchTeamError
{
    FetchTeamErrorNoError = 0,
    FetchTeamErrorTeamNoExists = 1,
    FetchTeamErrorNotMember = 2,
}
