/*
 * Lists the casts the unit can pay for, picks one in Choose and shows it through the service.
 * Choose first lets Narrow thin the list with the spell filters, then has the target filters pick
 * from the rest. If they pick nothing, a spell with a random target may still be cast. Without any
 * pick the node answers no.
 */
using System.Collections;
using Viruzurive.Battle.Ai.SpellFilters;
using Viruzurive.Battle.Ai.TargetFilters;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>Casts what helps most of all that the unit could cast now.</summary>
public sealed class UseSpell : AiNode
{
    public override IEnumerator Action(AiContext context, AiService service, Action<AiNode?, AiDebugNode?> onDone)
    {
        AiDebugNode debugNode = new();
        List<AiContext> possible = AiVariantsHelper.GetPossibleActions(context.caster, resourcesTest: true);
        AiContext? variant = Choose(context, possible, debugNode);
        if (variant is { spell: { } spell })
        {
            debugNode.AppendInfoText($"{spell.id} {variant.target?.unit?.ToString() ?? variant.target?.pos.ToString()}");
            // Copied before the cast, so that the units who die by it can be told from those
            // already dead.
            Unit[] deadBefore = [.. service.Context.deadUnits];
            if (!GameService.GameControl.FastMove)
                yield return service.MakeDelay(0);
            yield return service.ShowSpell(spell, variant.target, 0, variant.caster);
            if (service.LogsEnabled)
                LogDeaths(service.Context.deadUnits.Except(deadBefore));
        }
        AiNode? next = variant is null ? no : done;
        debugNode.SelfNext(this, next);
        onDone(next, debugNode);
        yield return service.DummyYield();
    }

    private AiContext? Choose(AiContext context, List<AiContext> possible, AiDebugNode debugNode)
    {
        AiTargetFilterSelector selector = new(config, targetFilters);
        if (selector.FilterVariants(context, Narrow(context, possible), debugNode) is { } chosen)
            return chosen;
        // Searched in the full list, not the narrowed one, so a random-target spell that the
        // filters dropped can still be chosen here.
        List<AiContext> random = possible.FindAll(static variant => variant.spell!.inputRule.isRandomTarget);
        return random.Count == 0 ? null : random.GetRandom(context.randomGenerator);
    }

    /// <summary>Applies one filter after the other, until another one would leave nothing.</summary>
    private List<AiContext> Narrow(AiContext context, List<AiContext> possible)
    {
        // One list serves all the calls below, so what a call leaves in it carries over to the
        // next.
        List<string> ignore = [];
        // This first result is kept even if it is empty; Choose then depends on its fallback.
        List<AiContext> source = AiSpellFilterSelector.FilterVariants(context, possible, spellFilters, ignore);
        // An empty result ends the loop and is thrown away: if 6 variants become 3 and then 0, the
        // 3 are returned.
        while (AiSpellFilterSelector.FilterVariants(context, source, spellFilters, ignore) is { Count: > 0 } narrowed)
            source = narrowed;
        return source;
    }

    private static void LogDeaths(IEnumerable<Unit> dead)
    {
        if (!dead.Any())
            return;
        AiLogInfo log = AiLogInfo.Instance;
        log.AppendLine();
        foreach (Unit unit in dead)
            log.AppendLine($"{unit} - DEAD");
        log.AppendLine();
    }
}
