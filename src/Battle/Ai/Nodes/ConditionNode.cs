/*
 * Runs a yes-or-no question as a node: Action logs the reasons if logs are on, asks Holds, and
 * hands the yes or no node to onDone. Derived nodes supply Holds and AddLog, and build their log
 * lines with the helpers here, which write to the one AiLogInfo instance.
 */
using System.Collections;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>A question about the unit's situation. It never changes anything.</summary>
public abstract class ConditionNode : AiNode
{
    public override IEnumerator Action(AiContext context, AiService service, Action<AiNode?, AiDebugNode?> onDone)
    {
        if (service.LogsEnabled)
            AddLog(context.caster);
        // The answer goes out before the yield, so the caller has the next node before this
        // coroutine ends.
        onDone(Holds(context.caster) ? yes : no, null);
        yield return service.DummyYield();
    }

    protected abstract bool Holds(Unit caster);

    /// <summary>Logs the reasons for the answer, a line for each thing that was looked at.</summary>
    protected abstract void AddLog(Unit caster);

    protected static void AddLine(string subject, bool holds, string details)
    {
        AiLogInfo log = AiLogInfo.Instance;
        log.Append(subject);
        log.Append(", ");
        log.Append(holds ? "YES" : "NO");
        log.Append(" - ");
        log.AppendLine(details);
    }

    /// <summary>
    /// Takes the costs as they are for this caster; HasResourcesAll passes the plain ones to
    /// GetRequirements instead.
    /// </summary>
    protected static string GetSpellRequirements(Unit caster, Spell spell) =>
        GetRequirements(caster, spell.fire(caster), spell.air(caster), spell.earth(caster), spell.water(caster));

    /// <summary>
    /// Elements that cost nothing are left out: 3 fire needed with 5 in hand gives "f3/5".
    /// </summary>
    protected static string GetRequirements(Unit caster, int fire, int air, int earth, int water)
    {
        List<string> parts = [];
        if (fire > 0)
            parts.Add($"f{fire}/{caster.fire}");
        if (air > 0)
            parts.Add($"a{air}/{caster.air}");
        if (earth > 0)
            parts.Add($"e{earth}/{caster.earth}");
        if (water > 0)
            parts.Add($"w{water}/{caster.water}");
        return parts.Count == 0 ? "no requirements" : AiLogInfo.Instance.StringList(parts);
    }

    protected static string GetTargetsString(IEnumerable<GroundCell> targets) =>
        $"[{AiLogInfo.Instance.StringList(targets.Select(cell => cell.unit?.ToString() ?? cell.pos.ToString()))}]";
}
