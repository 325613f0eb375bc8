namespace Viruzurive.Core.Configs;

/// <summary>Says by which of its fields an element of a list is known to whoever looks through it. The game itself doesn't ask.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ArrayElementTitleAttribute(string ElementTitleVar) : Attribute
{
    public string Varname { get; } = ElementTitleVar;
}
