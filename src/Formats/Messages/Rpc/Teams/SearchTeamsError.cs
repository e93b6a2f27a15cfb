namespace Tilewind.Formats.Messages.Rpc.Teams;

public enum SearchTeamsError
{
    SearchTeamsErrorNoError = 0,
}
