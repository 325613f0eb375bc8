using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Core.Pictures;

namespace Viruzurive.Player.Arenas.Draft;

/// <summary>
/// A rule that holds in one battle, for both sides. It is applied when all who fight stand on the field and before the battle begins; a
/// later battle in the same match disables it first.
/// </summary>
public interface IColliseumModifier
{
    IColliseumModifierResource icon { get; }
    string nameId { get; }

    /// <summary>What the rule does, in the words that the player reads: no key.</summary>
    string description { get; }

    /// <summary>Applies the rule to the battle that runs on this thread.</summary>
    void Apply() => Apply(CurrentBattle.match ?? throw new InvalidOperationException("There is no battle."));
    void Disable() => Disable(CurrentBattle.match ?? throw new InvalidOperationException("There is no battle."));

    void Apply(Match match);
    void Disable(Match match);
}

public abstract class ColliseumModifier(IColliseumModifierResource icon, string nameId, string description)
    : ObjectUnderProfiler,
        IColliseumModifier
{
    public IColliseumModifierResource icon { get; } = icon;
    public string nameId { get; } = nameId;
    public string description { get; } = description;

    public abstract void Apply(Match match);

    /// <summary>Ends the rule. Changes to the units need no undoing, since the units go with their battle.</summary>
    public virtual void Disable(Match match) { }
}
