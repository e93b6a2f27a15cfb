namespace Tilewind.Formats.Messages.Rpc;

/// <summary>The members that the game sets and reads on every command.</summary>
public interface ICommandBase
{
    int Id { get; set; }

    long TimeCreated { get; set; }

    Response? ResponseStatus { get; set; }
}
