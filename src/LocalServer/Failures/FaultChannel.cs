namespace Tilewind.LocalServer.Failures;

/// <summary>The kinds of request that a <see cref="Fault"/> can strike.</summary>
[Flags]
internal enum FaultChannel
{
    Commands = 1,
    Forms = 2,
    Backend = 4,
    Download = 8,
    Identity = 16,
    GameServer = Commands | Forms,
    Calls = GameServer | Backend,
    All = Calls | Download | Identity,
}
