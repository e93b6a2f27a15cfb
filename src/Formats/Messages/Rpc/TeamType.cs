namespace Tilewind.Formats.Messages.Rpc;

/// <summary>Whether everybody can join a team. The names also stand in other messages.</summary>
public enum TeamType
{
    TeamTypePublic = 0,
    TeamTypePrivate = 1,
}
