using Tilewind.App.Contexts;
using Tilewind.App.Messages;

namespace Tilewind.Levels.Play;

/// <summary>Sent when a level's services are initialised. <c>Arg0</c> is the level's context.</summary>
[PooledMessage]
public sealed class LevelContextInitialized : Message<IContext>;
