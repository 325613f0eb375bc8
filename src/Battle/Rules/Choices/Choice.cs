using System.Text.Json.Serialization;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Choices;

/// <summary>One decision in a battle. A battle is its beginning and its choices: whoever takes them again gets the same battle.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "choice")]
[JsonDerivedType(typeof(Walk), "walk")]
[JsonDerivedType(typeof(Cast), "cast")]
[JsonDerivedType(typeof(CastFromBook), "book")]
[JsonDerivedType(typeof(EndTurn), "end")]
public abstract record Choice
{
    /// <summary>The state of the random generator before the choice. None for a choice that is taken for the first time.</summary>
    public RandomState? chance { get; init; }

    /// <param name="path">The cells to enter, one after the other.</param>
    public sealed record Walk(IReadOnlyList<IntVector2> path) : Choice;

    /// <param name="cell">The cell at which the spell is aimed; none for a spell that asks for no choice.</param>
    public sealed record Cast(string spell, IntVector2? cell) : Choice;

    /// <param name="caster">The slot of the unit that casts for the book; none when the book casts by itself.</param>
    public sealed record CastFromBook(string spell, string? caster, IntVector2? cell) : Choice;

    public sealed record EndTurn : Choice;
}
