using System.Collections;
using Viruzurive.Battle.Ai.SpellFilters;
using Viruzurive.Battle.Ai.TargetFilters;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Ai;

/// <summary>
/// One question or deed in the behaviour of a unit; its answer names the next node. A node keeps nothing of a turn, so copies of the unit
/// share it on any number of threads.
/// </summary>
public class AiNode : ObjectUnderProfiler
{
    public const string StartName = "start";

    /// <summary>The kind of node.</summary>
    public string id { get; internal set; } = "";

    /// <summary>The node's name within its scheme.</summary>
    public string name { get; internal set; } = "";
    public string yesName { get; internal set; } = "";
    public string noName { get; internal set; } = "";
    public string doneName { get; internal set; } = "";

    /// <summary>The next node when a question is answered with yes.</summary>
    public AiNode? yes { get; internal set; }

    /// <summary>The next node when the answer is no, or when there was nothing to do.</summary>
    public AiNode? no { get; internal set; }

    /// <summary>The next node after a deed.</summary>
    public AiNode? done { get; internal set; }

    /// <summary>The weights of the filters by which the node chooses its targets, in their order.</summary>
    public OrderedDictionary<string, int> config { get; internal set; } = [];

    protected AiTargetFilterFactory targetFilters { get; private set; } = null!;
    protected AiSpellFilterFactory spellFilters { get; private set; } = null!;

    /// <param name="onDone">Called once with the next node, and with the record of the step if there is one.</param>
    public virtual IEnumerator Action(AiContext context, AiService service, Action<AiNode?, AiDebugNode?> onDone)
    {
        onDone(null, new());
        yield return service.DummyYield();
    }

    public AiNode InitWith(AiTargetFilterFactory factory)
    {
        targetFilters = factory;
        return this;
    }

    public AiNode InitWith(AiSpellFilterFactory factory)
    {
        spellFilters = factory;
        return this;
    }
}
