namespace Tilewind.Formats.Messages.Rpc.Teams;

public enum TeamAdminPrivilegesError
{
    TeamAdminPrivilegesErrorNoError = 0,
    TeamAdminPrivilegesErrorNotMember = 1,
    TeamAdminPrivilegesErrorNoAdmin = 2,
    TeamAdminPrivilegesErrorUserIsOwner = 3,
    TeamAdminPrivilegesErrorTeamNoExists = 4,
}
