using Tilewind.App.Commands;
using Tilewind.App.Contexts;

namespace Tilewind.App.AsyncCommands;

/// <summary>Runs commands one after another while the player plays.</summary>
public interface IAsyncCommandManager
{
    /// <summary>Starts running commands with the services of this context.</summary>
    void Launch(IContext context);

    /// <summary>Queues a command. While the queue is paused it is dropped, unless the pause check is ignored.</summary>
    void PushCmd(CommandBase command, bool ignorePauseCheck = false);

    void Pause();

    void Resume();
}
