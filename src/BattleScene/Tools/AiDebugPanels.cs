/*
 * Builds a developer's canvas and refills it as the computer decides. Build lays out three columns
 * once: two for decision steps and one for the controls. The layer then calls Show whenever its
 * nodes change, which empties and rewrites the first two columns. Input goes the other way: the
 * checks and buttons set flags on the layer or call it, and the layer reads those flags to hold
 * the computer.
 */
using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Ai.TargetFilters;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene.Tools;

/// <summary>The last two steps of the computer beside each other, and the brake.</summary>
public sealed class AiDebugPanels : ComponentUnderProfiler
{
    private const int OverAll = 999;
    private const float Width = 250;
    private const float Gap = 20;

    /// <summary>
    /// Show relies on the order: index 0 takes the previous node, index 1 the current one.
    /// </summary>
    public required Column[] steps { get; init; }

    public static AiDebugPanels Build(AiDebugLayer layer)
    {
        SceneObject top = new("AiDebug", rectangle: true);
        top.Add(new CanvasRoot { order = OverAll });
        RectTransform open = top.transform.AddPlace("Open");
        open.Pin(new(0, 1), new(0, 0), new(Gap, Gap));
        RectTransform area = top.transform.AddPlace("Steps");
        area.Stretch(Gap, Gap, Gap, Gap);
        area.sceneObject.active = false;
        // The check sits outside the area it toggles, so it stays reachable while that is hidden.
        // Closing the area also releases a braked computer, since the layer holds it only while
        // both flags are set.
        open.AddCheck(changed: isOn => area.sceneObject.active = layer.enableGuiLayer = isOn).sceneObject.rectangle.Stretch(0, 0, 0, 0);

        Column[] steps = [.. Enumerable.Range(0, 3).Select(i => AddPanel(area, i))];
        Row brake = steps[2].transform.AddRow();
        brake.sceneObject.rectangle.sizeDelta = new(Width, 40);
        Button next = steps[2].transform.AddButton(ButtonKind.Main, clicked: layer.TriggerNextNode).Taking(height: 50);
        next.Label().text = "NEXT STEP";
        next.sceneObject.active = false;
        brake.transform.AddCheck(changed: isOn => next.sceneObject.active = layer.brakeControl = isOn);
        brake.transform.AddText(TextStyles.Label).text = "Enable brakes";
        // The third column is left out, because Show destroys all children of the columns it fills
        // and would take the brake and its button along.
        AiDebugPanels panels = top.Add(new AiDebugPanels { steps = steps[..2] });
        panels.Show(layer);
        return panels;
    }

    public void Show(AiDebugLayer layer)
    {
        Show(steps[0], layer.prevNode, layer);
        Show(steps[1], layer.curNode, layer);
    }

    private static Column AddPanel(RectTransform area, int index)
    {
        Image surface = area.AddSurface("window/panel", "Step");
        // Columns stand side by side at offsets 0, 270 and 540.
        surface.rectangle.Pin(new(0, 1), new(index * (Width + Gap), 0), new(Width, 100));
        Column content = surface.sceneObject.Add(
            new Column
            {
                gap = 4,
                margins = new(10),
                growsHigh = true,
            }
        );
        return content;
    }

    private static void Show(Column panel, AiDebugNode? node, AiDebugLayer layer)
    {
        // Loops over a copy, so that destroying children can't disturb the enumeration.
        foreach (Transform old in panel.transform.children.ToArray())
            old.sceneObject.Destroy();
        panel.sceneObject.active = node is not null;
        if (node is null)
            return;
        AddLine(panel, TextStyles.RowTitle, $"{node.id} => {node.variant} => {node.selectedId}");
        AddLine(panel, TextStyles.Label, $"{node.name} => {node.selectedName}\n\n{node.info}");
        foreach (AiDebugFilter filter in node.filters)
            if (filter.prob != 0)
                panel.transform.AddButton(ButtonKind.Second, clicked: () => layer.ShowFilter(filter)).Label().text = Caption(filter);
    }

    private static void AddLine(Column panel, TextStyle style, string text) => panel.transform.AddText(style, wraps: true).text = text;

    /// <summary>
    /// A selected filter with 3 variants and prob 5 reads "YES 3 - name : 5"; without variants,
    /// "EMPTY" replaces the number.
    /// </summary>
    private static string Caption(AiDebugFilter filter) =>
        $"{(filter.selected ? "YES" : "")} {(filter.variants > 0 ? filter.variants : "EMPTY")} - {filter.name} : {filter.prob}";
}
