using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Ai.TargetFilters;
using Viruzurive.BattleScene.Selection;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene.Tools;

/// <summary>Shows a developer how the computer decides, one step after the other if he wants. There is one at most.</summary>
public sealed class AiDebugLayer : ComponentUnderProfiler
{
    [ThreadStatic]
    private static AiDebugLayer? instance;

    private AiDebugPanels? panels;
    private bool activateNextNode;

    public static AiDebugLayer? Instance => instance.Exists() ? instance : null;

    public required SceneManager scene { get; init; }
    public AiDebugNode? prevNode { get; private set; }
    public AiDebugNode? curNode { get; private set; }

    /// <summary>Whether the computer waits after each of its steps.</summary>
    public bool brakeControl { get; set; }
    public bool enableGuiLayer { get; set; }

    public static void SetActiveInstance(AiDebugLayer layer) => instance = layer;

    public static bool IsEnabled() => Instance is not null;

    public static void AdvanceNode(AiDebugNode node)
    {
        if (Instance is not { } layer || string.IsNullOrEmpty(node.name))
            return;
        (layer.prevNode, layer.curNode) = (layer.curNode, node);
        layer.panels?.Show(layer);
    }

    public static void Clear()
    {
        if (Instance is not { } layer)
            return;
        (layer.prevNode, layer.curNode) = (null, null);
        layer.panels?.Show(layer);
    }

    /// <summary>Whether the computer may go on. Each press lets it take one step.</summary>
    public static bool GetNextNodeStatus()
    {
        if (Instance is not { brakeControl: true, enableGuiLayer: true } layer)
            return true;
        bool mayGoOn = layer.activateNextNode;
        layer.activateNextNode = false;
        return mayGoOn;
    }

    public void TriggerNextNode() => activateNextNode = true;

    /// <summary>Marks the cells that a filter of the computer's behaviour proposed.</summary>
    public void ShowFilter(AiDebugFilter filter)
    {
        SelectionManager.Empty();
        foreach (IntVector2 cell in filter.cells)
            scene.groundView.GetCellView(cell)?.ShowAttack(true, false);
    }

    protected override void Created() => panels = AiDebugPanels.Build(this);

    protected override void Destroyed()
    {
        if (panels.Exists())
            panels.sceneObject.Destroy();
    }
}
