using Viruzurive.Battle.Ai.TargetFilters;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Ai;

/// <summary>The record of one step of a decision, for developers who look into it.</summary>
public sealed class AiDebugNode : ObjectUnderProfiler
{
    public const string TurnEnd = "turn_end";

    public AiNode? self { get; private set; }
    public string? selectedId { get; private set; }
    public string? selectedName { get; private set; }

    /// <summary>The answer that was taken.</summary>
    public string? variant { get; private set; }

    /// <summary>The result of the step, in words.</summary>
    public string info { get; private set; } = "";

    /// <summary>All filters that took part in the choice of a target.</summary>
    public List<AiDebugFilter> filters { get; } = [];

    public string? id => self?.id;
    public string? name => self?.name;
    public string? yes => self?.yesName;
    public string? no => self?.noName;
    public string? done => self?.doneName;

    public void SelfNext(AiNode self, AiNode? next)
    {
        this.self = self;
        if (next is null)
        {
            variant = TurnEnd;
            return;
        }
        (selectedId, selectedName) = (next.id, next.name);
        if (next == self.yes)
            variant = "yes";
        else if (next == self.no)
            variant = "no";
        else if (next == self.done)
            variant = "done";
    }

    public void AppendInfoText(string text) => info += text;
}
