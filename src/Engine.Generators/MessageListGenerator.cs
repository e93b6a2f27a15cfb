/*
 * Generates the body of RegisterAllMessages in MessageDispatcher, with one Register call for each
 * class marked with the PooledMessage attribute. Initialize gathers the full class names and Write
 * turns them into source.
 */
using System.Collections.Immutable;
using System.Text;
using Microsoft.CodeAnalysis;

namespace Engine.Generators;

/// <summary>Writes the method with which the game's message dispatcher registers every pooled message class.</summary>
[Generator]
public sealed class MessageListGenerator : IIncrementalGenerator
{
    private const string Namespace = "Tilewind.App.Messages";

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Reducing each symbol to a string lets results be compared by value, so edits that leave
        // the names alone need not cause a new output.
        IncrementalValuesProvider<string> messages = context.SyntaxProvider.ForAttributeWithMetadataName(
            Namespace + ".PooledMessageAttribute",
            static (_, _) => true,
            static (found, _) => found.TargetSymbol.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat));
        context.RegisterSourceOutput(messages.Collect(), Write);
    }

    private static void Write(SourceProductionContext output, ImmutableArray<string> messages)
    {
        if (messages.IsEmpty)
            return;

        var source = new StringBuilder();
        source.AppendLine($"namespace {Namespace};");
        source.AppendLine();
        source.AppendLine("partial class MessageDispatcher");
        source.AppendLine("{");
        // A partial method with an access modifier needs both parts, so this signature must match
        // the dispatcher's declaration.
        source.AppendLine("    private partial void RegisterAllMessages()");
        source.AppendLine("    {");
        // Sorting keeps the text the same whatever order the classes are found in.
        foreach (string message in messages.OrderBy(static name => name, StringComparer.Ordinal))
            source.AppendLine($"        Register<{message}>();");

        source.AppendLine("    }");
        source.AppendLine("}");
        output.AddSource("MessageList.g.cs", source.ToString());
    }
}
