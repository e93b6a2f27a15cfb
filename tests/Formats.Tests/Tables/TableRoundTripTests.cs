/*
 * Sends a filled object form of each listed table through packing, TableFile and unpacking, and
 * compares the result with the form. Tables supplies the pairs of view and form, and Copy does the
 * trip, called by reflection because the types are known only at run time.
 */
using System.Reflection;
using FBConfig;
using Google.FlatBuffers;
using Tilewind.Formats.Tables;
using Tilewind.Formats.Tests.Messages;

namespace Tilewind.Formats.Tests.Tables;

public sealed class TableRoundTripTests
{
    /// <summary>All tables with their object forms; the registry lacks the views of most, so they are found by name.</summary>
    public static TheoryData<Type, Type> Tables
    {
        get
        {
            var tables = new TheoryData<Type, Type>();
            // Cutting the last letter turns LivesConfigT into LivesConfig. JWT ends in T as well,
            // but would leave 'JW'.
            foreach (Type form in ConfigTypeRegistry.All.Values.Where(type => type.IsClass && type != typeof(JWT)))
                tables.Add(form.Assembly.GetType(form.FullName![..^1])!, form);

            return tables;
        }
    }

    [Theory]
    [MemberData(nameof(Tables))]
    public void Every_field_comes_back(Type view, Type form)
    {
        object original = new MessageFiller().Create(form);

        // NonPublic matches the internal Copy; if that became public, this lookup would return
        // null.
        MethodInfo copyTable = GetType().GetMethod(nameof(Copy), BindingFlags.Static | BindingFlags.NonPublic)!;
        object? copy = copyTable.MakeGenericMethod(view, form).Invoke(null, [original]);

        Assert.Equivalent(original, copy, strict: true);
    }

    internal static TForm Copy<TView, TForm>(TForm form)
        where TView : struct, IConfigTable, IUnpackable<TForm>
    {
        var builder = new FlatBufferBuilder(256);
        var table = (Offset<TView>)typeof(TView).GetMethod("Pack")!.Invoke(null, [builder, form])!;
        builder.Finish(table.Value);
        return TableFile.Open<TView>(builder.SizedByteArray()).UnPack();
    }
}
