namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>The types of tokens and the kinds of values. Error messages show these names as they stand.</summary>
/// <remarks>A token under construction holds the union of the types that it can still become.</remarks>
[Flags]
internal enum TokenType
{
    none = 0,
    parenthesisOpen = 1,
    parenthesisClose = 1 << 1,
    add = 1 << 2,
    sub = 1 << 3,
    or = 1 << 4,
    and = 1 << 5,
    mult = 1 << 6,
    div = 1 << 7,
    pow = 1 << 8,
    not = 1 << 9,
    moreThan = 1 << 11,
    lessThan = 1 << 12,
    moreOrEqual = 1 << 13,
    lessOrEqual = 1 << 14,
    equal = 1 << 15,
    intNum = 1 << 16,
    floatNum = 1 << 17,
    stringConst = 1 << 18,

    /// <summary>The identifier of a registered method or property.</summary>
    methodCall = 1 << 19,
    coma = 1 << 20,

    /// <summary>The kind of a truth value; never a token.</summary>
    boolean = 1 << 21,

    /// <summary>The kind of a call without result; never a token.</summary>
    voidToken = 1 << 22,
    notEqual = 1 << 23,
    trueConst = 1 << 24,
    falseConst = 1 << 25,
}
