namespace Viruzurive.BattleView.Effects;

/// <summary>Which animated effects there are, and the templates that show them.</summary>
public sealed record AnimatedEffectsConfig
{
    public required IReadOnlyList<Effect> effects { get; init; }

    /// <param name="go">The path of the view template.</param>
    public sealed record Effect(string name, string go);
}
