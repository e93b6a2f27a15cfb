namespace Tilewind.Formats.Messages.Rpc;

public enum CreateTeamError
{
    CreateTeamErrorNoError = 0,
    CreateTeamErrorAlreadyInTeam = 1,
}

public enum EditTeamError
{
    EditTeamErrorNoError = 0,
    EditTeamErrorNotMember = 1,
    EditTeamErrorNoAdmin = 2,
    EditTeamErrorTeamNoExists = 3,
}

public enum FetchTeamError
{
    FetchTeamErrorNoError = 0,
    FetchTeamErrorTeamNoExists = 1,
    FetchTeamErrorNotMember = 2,
}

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

public enum KickTeamError
{
    KickTeamErrorNoError = 0,
    KickTeamErrorTeamNoExists = 1,
    KickTeamErrorNotMember = 2,
    KickTeamErrorNoAdmin = 3,
    KickTeamErrorKickUserNotMember = 4,
    KickTeamErrorKickUserIsOwner = 5,
}

public enum LeaveTeamError
{
    LeaveTeamErrorNoError = 0,
    LeaveTeamErrorTeamNoExists = 1,
    LeaveTeamErrorNotMember = 2,
}

public enum RequestJoinTeamError
{
    RequestJoinTeamErrorNoError = 0,
    RequestJoinTeamErrorInTeam = 1,
    RequestJoinTeamErrorTeamNoExists = 2,
    RequestJoinTeamErrorCouldNotSend = 3,
    RequestJoinTeamErrorTeamMembersLimit = 4,
    RequestJoinTeamErrorTeamType = 5,
}

public enum CancelRequestJoinTeamError
{
    CancelRequestJoinTeamErrorNoError = 0,
    CancelRequestJoinTeamErrorInTeam = 1,
    CancelRequestJoinTeamErrorTeamNoExists = 2,
    CancelRequestJoinTeamErrorCouldNotCancel = 3,
    CancelRequestJoinTeamErrorTeamType = 4,
}

public enum AcceptRequestJoinTeamError
{
    AcceptRequestJoinTeamErrorNoError = 0,
    AcceptRequestJoinTeamErrorInTeam = 1,
    AcceptRequestJoinTeamErrorTeamNoExists = 2,
    AcceptRequestJoinTeamErrorTeamType = 3,
    AcceptRequestJoinTeamErrorCouldNotAccept = 4,
}

public enum SearchTeamsError
{
    SearchTeamsErrorNoError = 0,
}

public enum SendHelpError
{
    SendHelpErrorNoError = 0,
    SendHelpErrorNotInTeam = 1,
    SendHelpErrorMemberDoesntExists = 2,
}

public enum TeamAdminPrivilegesError
{
    TeamAdminPrivilegesErrorNoError = 0,
    TeamAdminPrivilegesErrorNotMember = 1,
    TeamAdminPrivilegesErrorNoAdmin = 2,
    TeamAdminPrivilegesErrorUserIsOwner = 3,
    TeamAdminPrivilegesErrorTeamNoExists = 4,
}

public enum TopTeamsError
{
    TopTeamsErrorNoError = 0,
}
