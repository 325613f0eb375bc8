namespace Viruzurive.Core.Configs;

/// <summary>
/// Names the field that serves as the title of a list's elements, for tools that show the list. The game itself doesn't use it.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ArrayElementTitleAttribute(string ElementTitleVar) : Attribute
{
    public string Varname { get; } = ElementTitleVar;
}
