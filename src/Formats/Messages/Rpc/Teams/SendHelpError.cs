namespace Tilewind.Formats.Messages.Rpc.Teams;

public enum SendHelpError
{
    SendHelpErrorNoError = 0,
    SendHelpErrorNotInTeam = 1,
    SendHelpErrorMemberDoesntExists = 2,
}
