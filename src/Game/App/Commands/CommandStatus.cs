/*
 * Marks a command's stage; Pending is 0, so new commands start there.
 */
namespace Tilewind.App.Commands;

public enum CommandStatus
{
    Pending = 0,
    Running = 1,
    Success = 2,
    Failure = 3,
}
