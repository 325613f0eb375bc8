using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Core.Pictures;

namespace Viruzurive.Player.Arenas.Draft;

/// <summary>Every round begins by hurting or healing everybody.</summary>
public sealed class EveryRoundHitModifier(int parameter, IColliseumModifierResource icon, string nameId, string description)
    : ColliseumModifier(icon, nameId, description)
{
    public override void Apply(Match match) => match.SetRoundStartHpBonus(parameter);

    public override void Disable(Match match) => match.SetRoundStartHpBonus(0);
}

/// <summary>Every turn begins with more elements.</summary>
public sealed class EveryTurnGainElements(int parameter, IColliseumModifierResource icon, string nameId, string description)
    : ColliseumModifier(icon, nameId, description)
{
    public override void Apply(Match match) => match.SetTurnStartElementsBonus(parameter);

    public override void Disable(Match match) => match.SetTurnStartElementsBonus(0);
}

/// <summary>A rule by which the player loses if he hasn't won by a certain round.</summary>
public sealed class RoundLimitModifier(int roundsCount, IColliseumModifierResource icon, string nameId, string description)
    : ColliseumModifier(icon, nameId, description)
{
    public override void Apply(Match match) => match.SetRoundsToLose(roundsCount);

    public override void Disable(Match match) => match.SetRoundsToLose(0);
}
