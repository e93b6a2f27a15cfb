/*
 * Fills one value of each type that the four models list in their KnownTypes attributes, encodes
 * it and reads it back. The rows come from the attributes, so a type added to one of them is
 * tested without a change here. Abstract types are left out because MessageFiller can't create
 * them.
 */
using System.Reflection;
using Tilewind.Formats.Legacy;
using Tilewind.Formats.Messages.Level;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Tests.Messages;

public class MessageRoundTripTests
{
    public static TheoryData<Type, Type> Types
    {
        get
        {
            var rows = new TheoryData<Type, Type>();

            foreach (Type model in
                new[] { typeof(LevelSerializer), typeof(GameSerializer), typeof(RpcSerializer), typeof(ConfigSerializer) })
            {
                foreach (Type type in model.GetCustomAttribute<KnownTypesAttribute>()!.Types.Where(type => !type.IsAbstract))
                    rows.Add(model, type);
            }

            return rows;
        }
    }

    [Theory]
    [MemberData(nameof(Types))]
    public void Every_member_comes_back(Type modelType, Type type)
    {
        var model = (TypeModel)Activator.CreateInstance(modelType)!;
        object value = new MessageFiller().Create(type);

        byte[] bytes = model.Encode(value);
        object? copy = model.Deserialize(model.GetKeyImpl(type), null, new ProtoReader(bytes));

        // Equivalent compares members and not classes, so the class needs a check of its own.
        Assert.IsType(type, copy);
        Assert.Equivalent(value, copy, strict: true);
    }
}
