namespace Tilewind.Core.Containers;

/// <summary>One registered constructor; each kind serves one number of arguments.</summary>
public abstract class FactoryElement
{
    public virtual T? Create<T, TArg1>(TArg1 argument) => throw WrongNumberOfArguments();

    public virtual T? Create<T, TArg1, TArg2>(TArg1 argument1, TArg2 argument2) => throw WrongNumberOfArguments();

    /// <summary>Casts the value to the wanted type, or returns the default.</summary>
    protected static TWanted? As<TWanted>(object? value) => value is TWanted wanted ? wanted : default;

    private NotSupportedException WrongNumberOfArguments() =>
        new(GetType().Name + " resolver doesn't handle this method");
}
