/*
 * Turns the AnimationTriggered attributes of a compilation into generated code that registers them
 * at run time. Initialize builds the pipeline: Arguments writes one attribute as three C# string
 * literals, and Write puts each such string into a call of ClipTriggers.Add. The pipeline carries
 * plain strings and no symbols, because equal strings let the compiler skip Write after an edit
 * that changes no trigger.
 */
using System.Collections.Immutable;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Engine.Generators;

/// <summary>
/// Lists the methods that clips call at their end, so that no animator has to search all methods of its components.
/// </summary>
[Generator]
public sealed class TriggerListGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        IncrementalValuesProvider<string> triggers = context.SyntaxProvider
            .ForAttributeWithMetadataName(
                "Engine.Clips.AnimationTriggeredAttribute",
                static (_, _) => true,
                static (found, _) => found.Attributes.Select(trigger => Arguments(found.TargetSymbol, trigger)).ToArray())
            .SelectMany(static (calls, _) => calls);
        context.RegisterSourceOutput(triggers.Collect(), Write);
    }

    private static string Arguments(ISymbol method, AttributeData trigger)
    {
        // The order must match the parameters of ClipTriggers.Add, for example "Game.Door",
        // "Open", "OnOpen".
        string?[] names = [NameOf(method.ContainingType), trigger.ConstructorArguments[0].Value as string, method.Name];
        return string.Join(", ", names.Select(static name => SymbolDisplay.FormatLiteral(name ?? "", quote: true)));
    }

    /// <summary>The type's name as reflection writes it.</summary>
    private static string NameOf(INamedTypeSymbol type)
    {
        // ClipTriggers looks types up by Type.FullName, so nesting needs "+" and generics their
        // arity: Leaf in Game.Door<T> gives Game.Door`1+Leaf.
        if (type.ContainingType is { } around)
            return $"{NameOf(around)}+{type.MetadataName}";

        return $"{type.ContainingNamespace.ToDisplayString()}.{type.MetadataName}";
    }

    private static void Write(SourceProductionContext output, ImmutableArray<string> triggers)
    {
        if (triggers.IsEmpty)
            return;

        var source = new StringBuilder();
        source.AppendLine("namespace Engine.Clips.Generated;");
        source.AppendLine();
        source.AppendLine("internal static class TriggerList");
        source.AppendLine("{");
        // A module initializer runs before other methods of its module, so the triggers are there
        // before ClipTriggers caches the result for a component type declared here.
        source.AppendLine("    [global::System.Runtime.CompilerServices.ModuleInitializer]");
        source.AppendLine("    internal static void Register()");
        source.AppendLine("    {");
        foreach (string arguments in triggers)
            source.AppendLine($"        global::Engine.Clips.ClipTriggers.Add({arguments});");

        source.AppendLine("    }");
        source.AppendLine("}");
        output.AddSource("TriggerList.g.cs", source.ToString());
    }
}
