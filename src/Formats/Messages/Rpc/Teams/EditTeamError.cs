namespace Tilewind.Formats.Messages.Rpc.Teams;

public enum EditTeamError
{
    EditTeamErrorNoError = 0,
    EditTeamErrorNotMember = 1,
    EditTeamErrorNoAdmin = 2,
    EditTeamErrorTeamNoExists = 3,
}
