using Tilewind.App.Contexts;
using Tilewind.App.Messages;

namespace Tilewind.Levels.Play;

/// <summary>Brings the services of the new level.</summary>
[PooledMessage]
public sealed class LevelContextInitialized : Message<IContext>;
