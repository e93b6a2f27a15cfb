/*
 * Turns an exception into log text by following InnerException from the outermost failure,
 * numbered 1, to the innermost.
 */
using System.Text;

namespace Tilewind.Core.Extensions;

public static class ExceptionExtensions
{
    /// <summary>Describes a failure and its chain of inner failures, for the log.</summary>
    public static string ToText(this Exception? source)
    {
        if (source is null)
            return "exception is null";

        var text = new StringBuilder();
        // For an AggregateException, InnerException is only the first of its failures.
        for (int number = 1; source is not null; source = source.InnerException, number++)
        {
            // A never thrown exception has a null StackTrace, which gives an empty line here.
            text.AppendLine($"-- .{number}")
                .AppendLine($"Exception: {source.GetType().Name}")
                .AppendLine($"Message: {source.Message.TrimEnd('\n')}")
                .AppendLine("Trace: ")
                .AppendLine(source.StackTrace);
        }

        return text.Append("-- .end exceptions trace").ToString();
    }
}
