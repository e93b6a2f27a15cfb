/*
 * Matches an error code to an executor, which answers with a message on the core bus. For
 * ServerErrorForceSync that is a ServerErrorMessage holding a ForceSyncUp, which
 * ServerErrorManager turns into ForceSyncEvent. A new reaction needs a subclass of
 * EquatableExecutor and an entry in s_executors.
 */
using Tilewind.Backend.Rpc;
using Tilewind.Core.Bus;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Errors;

/// <summary>Reacts to the error code of a reply that reports a server exception. Most codes lead to nothing.</summary>
public static class ServerFailureHandler
{
    /// <summary>
    /// The order counts: Handle stops at the first executor that accepts the code, so no more than
    /// one runs per reply.
    /// </summary>
    private static readonly EquatableExecutor[] s_executors = [new ForceSyncUpErrorHandler()];

    /// <summary>Runs the first executor that knows the code.</summary>
    public static void Handle(ServerError errorCode, IGameMessenger messenger, IRpcCommand command) =>
        s_executors.FirstOrDefault(executor => executor.ShouldExecute(errorCode))?.Execute(messenger, command);

    private abstract class EquatableExecutor
    {
        public virtual bool ShouldExecute(ServerError errorCode) => CanExecute(errorCode);

        public void Execute(IGameMessenger messenger, IRpcCommand command) => Run(messenger, command);

        protected abstract bool CanExecute(ServerError errorCode);

        protected abstract void Run(IGameMessenger messenger, IRpcCommand command);
    }

    private sealed class ForceSyncUpErrorHandler : EquatableExecutor
    {
        protected override bool CanExecute(ServerError errorCode) => errorCode == ServerError.ServerErrorForceSync;

        protected override void Run(IGameMessenger messenger, IRpcCommand command) =>
            messenger.TriggerMessage(new ServerErrorMessage(new ForceSyncUp(command)));
    }
}
