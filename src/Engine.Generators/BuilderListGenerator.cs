/*
 * Generates a class that registers a project's builders when its module is loaded. Initialize
 * searches for four attributes and joins the results, Read turns each attribute into a
 * BuilderEntry, and Write reports clashing names and emits one BuilderRegistry call per entry. The
 * kind strings link these steps: they form the attribute's name in Find, choose the call in Call
 * and select what ReportTakenNames checks, so they must be changed together.
 */
using System.Collections.Immutable;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Engine.Generators;

/// <summary>Lists every template, template piece and data asset of a project, so that no start has to search for them.</summary>
[Generator]
public sealed class BuilderListGenerator : IIncrementalGenerator
{
    private const string Namespace = "Engine.Templating.";

    private static readonly DiagnosticDescriptor s_nameTaken = new(
        "TPL001",
        "Name taken",
        "'{0}' is built by {1} and by {2}",
        "Templates",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Each Combine wraps the previous result as Left, giving (((templates, families), pieces),
        // data). That is why templates are at Left.Left.Left and data assets at Right.
        IncrementalValueProvider<ImmutableArray<BuilderEntry>> all = Find(context, "Template")
            .Combine(Find(context, "TemplateFamily"))
            .Combine(Find(context, "TemplatePiece"))
            .Combine(Find(context, "DataAsset"))
            .Select(static (found, _) =>
                found.Left.Left.Left.AddRange(found.Left.Left.Right).AddRange(found.Left.Right).AddRange(found.Right));

        context.RegisterSourceOutput(all, Write);
    }

    /// <summary>
    /// A class that carries the attribute several times gives one entry for each. Flattening the
    /// arrays lets entries be compared by value, whereas an array equals only itself, so an edit
    /// that leaves them alike need not cause a new output.
    /// </summary>
    private static IncrementalValueProvider<ImmutableArray<BuilderEntry>> Find(
        IncrementalGeneratorInitializationContext context, string kind) =>
        context.SyntaxProvider
            .ForAttributeWithMetadataName(
                Namespace + kind + "Attribute",
                static (_, _) => true,
                (found, _) => found.Attributes.Select(attribute => Read(kind, found.TargetSymbol, attribute)).ToArray())
            .SelectMany(static (entries, _) => entries)
            .Collect();

    /// <summary>
    /// Relies on the position of the constructor arguments: the name first, then the order. A
    /// missing or differently typed one becomes an empty name or order 0.
    /// </summary>
    private static BuilderEntry Read(string kind, ISymbol builder, AttributeData attribute)
    {
        ImmutableArray<TypedConstant> arguments = attribute.ConstructorArguments;
        string name = arguments.Length > 0 ? arguments[0].Value as string ?? "" : "";
        int order = arguments.Length > 1 && arguments[1].Value is int given ? given : 0;
        return new BuilderEntry(kind, name, order, builder.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat));
    }

    private static void Write(SourceProductionContext output, ImmutableArray<BuilderEntry> entries)
    {
        if (entries.IsEmpty)
            return;

        ReportTakenNames(output, entries);

        var source = new StringBuilder();
        source.AppendLine("namespace Engine.Templating.Generated;");
        source.AppendLine();
        source.AppendLine("internal static class BuilderList");
        source.AppendLine("{");
        source.AppendLine("    [global::System.Runtime.CompilerServices.ModuleInitializer]");
        source.AppendLine("    internal static void Register()");
        source.AppendLine("    {");
        // Sorted by class name so that the text does not depend on the order in which classes were
        // found. The entry's Order plays no part here; it is handed to AddPiece.
        foreach (BuilderEntry entry in entries.OrderBy(entry => entry.Builder, System.StringComparer.Ordinal))
            source.Append("        global::Engine.Templating.BuilderRegistry.").Append(Call(entry)).AppendLine(";");

        source.AppendLine("    }");
        source.AppendLine("}");
        output.AddSource("BuilderList.g.cs", source.ToString());
    }

    private static string Call(BuilderEntry entry)
    {
        // Quotes and escapes the name, so that one with a quotation mark or backslash still gives
        // a valid literal.
        string name = SymbolDisplay.FormatLiteral(entry.Name, quote: true);
        // A family supplies its own Names, so the entry's name goes unused there. The last case
        // serves DataAsset.
        return entry.Kind switch
        {
            "Template" => $"AddTemplate({name}, static ui => {entry.Builder}.Build(ui))",
            "TemplateFamily" => $"AddFamily({entry.Builder}.Names, {entry.Builder}.Build)",
            "TemplatePiece" => $"AddPiece({name}, {entry.Order}, static (ui, screen) => {entry.Builder}.Build(ui, screen))",
            _ => $"AddData({name}, static () => {entry.Builder}.Build())",
        };
    }

    /// <summary>
    /// Names clash only within a kind and regardless of case: templates "Menu" and "menu" do, a
    /// template and a data asset both called "menu" do not. Pieces may share a name. Each further
    /// duplicate is reported against the first entry found.
    /// </summary>
    private static void ReportTakenNames(SourceProductionContext output, ImmutableArray<BuilderEntry> entries)
    {
        var known = new Dictionary<string, BuilderEntry>(System.StringComparer.OrdinalIgnoreCase);
        foreach (BuilderEntry entry in entries.Where(entry => entry.Kind is "Template" or "DataAsset"))
        {
            string key = entry.Kind + entry.Name;
            if (known.TryGetValue(key, out BuilderEntry? first))
                output.ReportDiagnostic(Diagnostic.Create(s_nameTaken, null, entry.Name, first.Builder, entry.Builder));
            else
                known.Add(key, entry);
        }
    }
}
