using Tilewind.App.Commands;
using Tilewind.App.Contexts;

namespace Tilewind.App.AsyncCommands;

/// <summary>Runs commands one after another while the player plays.</summary>
public interface IAsyncCommandManager
{
    /// <summary>Commands run from now on, with the services of this context.</summary>
    void Launch(IContext context);

    /// <summary>A command that comes while the queue is paused is lost, unless it may ignore that.</summary>
    void PushCmd(CommandBase command, bool ignorePauseCheck = false);

    void Pause();

    void Resume();
}
