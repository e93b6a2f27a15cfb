namespace Tilewind.Formats.Messages.Rpc.Teams;

public enum TopTeamsError
{
    TopTeamsErrorNoError = 0,
}
