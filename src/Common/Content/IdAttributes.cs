namespace Viruzurive.Common.Content;

/// <summary>Marks the field by which others name its record. It is what ids of this kind are looked up in.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Parameter)]
public sealed class OwnIdAttribute<TKind>() : OwnIdAttribute(typeof(TKind))
    where TKind : Kind;

[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Parameter)]
public abstract class OwnIdAttribute(Type kind) : Attribute
{
    internal Type kind { get; } = kind;
}

/// <summary>
/// Marks a text that holds ids, such as a reward or a price, or a list of such texts. The check reads it as the game does.
/// </summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Parameter)]
public abstract class HoldsIdsAttribute : Attribute
{
    /// <param name="text">The text with the ids. It is never empty.</param>
    /// <returns>An id, a record with ids, or a list of such.</returns>
    /// <exception cref="Json.ContentException">The text makes no sense.</exception>
    public abstract object? Read(string text);
}

/// <summary>Marks ids that the code wants as plain texts or numbers. An <see cref="Id{TKind}"/> needs no mark.</summary>
public sealed class IdOfAttribute<TKind> : HoldsIdsAttribute
    where TKind : Kind
{
    public override object Read(string text) => new Id<TKind>(text);
}
