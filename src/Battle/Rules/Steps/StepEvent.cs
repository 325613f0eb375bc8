using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Steps;

/// <summary>
/// One thing that happened in a step. Units, tokens and teams are named by id and values are as they were then, since the rules run
/// ahead of the screen.
/// </summary>
public abstract record StepEvent
{
    public sealed record UnitMoved(int unit, IntVector2 from, IntVector2 to) : StepEvent;

    public sealed record UnitTurned(int unit, IntVector2 dir) : StepEvent;

    public sealed record StatChanged(int unit, int stat, int from, int to, StatCause cause) : StepEvent;

    public sealed record TokenLaid(int token, string tokenId, IntVector2 pos) : StepEvent;

    /// <param name="taker">The unit that receives what the token gives; none when the token is lost.</param>
    public sealed record TokenGone(int token, string tokenId, IntVector2 pos, int? taker) : StepEvent;

    public sealed record BuffLaid(int unit, string spell, int operation, FxEffectType effect) : StepEvent;

    /// <param name="isShown">Whether the tick is shown: each effect appears only once for each unit and turn change.</param>
    public sealed record BuffTicked(int unit, int? caster, string spell, int operation, FxEffectType effect, bool isShown, bool hasHealed)
        : StepEvent;

    public sealed record BuffEnded(int unit, string spell, int operation) : StepEvent;

    public sealed record UnitDied(int unit, int? killer) : StepEvent;

    public sealed record GraveLaid(IntVector2 pos, int unit, bool isPermanent) : StepEvent;

    public sealed record GraveGone(IntVector2 pos) : StepEvent;

    public sealed record UnitActivated(int unit, int team, int turn) : StepEvent;

    /// <param name="round">The number of the round, from 1, as players count.</param>
    public sealed record RoundBegun(int round) : StepEvent;

    /// <summary>The active team has come to the round at which the battle is lost.</summary>
    public sealed record RoundsLimitReached(int team) : StepEvent;

    /// <summary>A cast begins. This event comes before everything that the cast did.</summary>
    public sealed record SpellCast(SpellAction action) : StepEvent;

    /// <summary>A cast is over. Everything since <see cref="SpellCast"/> belongs to it, deaths included.</summary>
    public sealed record CastEnded : StepEvent;

    /// <summary>The next unit is at turn. The events that follow are what its turn brings.</summary>
    public sealed record TurnPassed(int unit) : StepEvent;

    public sealed record TeamWon(int team) : StepEvent;

    public sealed record TeamToRevive(int team) : StepEvent;
}
