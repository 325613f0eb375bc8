/*
 * Instantiates widget templates as children of its own transform. With autoBuild set, Created
 * makes the progress view first and then the widgets in array order. Without it nothing is made
 * until a caller runs through the indexes below widgetsTotal and calls CreateWidgetAt.
 */
using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Dialogs;

/// <summary>Makes the shared windows below itself, for scenes that load nothing else.</summary>
public sealed class CommonWidgetsBuilder : ComponentUnderProfiler
{
    public IViewTemplate<IProgressView>? progressWidgetPrefab { get; init; }
    public IViewTemplate<Widget>[] widgetPrefabs { get; init; } = [];
    public bool autoBuild { get; init; }

    public int widgetsTotal => widgetPrefabs.Length;

    /// <summary>The last part of the template's path.</summary>
    public string GetWidgetNameAt(int index) => widgetPrefabs[index].path[(widgetPrefabs[index].path.LastIndexOf('/') + 1)..];

    /// <summary>
    /// Makes another widget at every call, since none is remembered here.
    /// </summary>
    public Widget CreateWidgetAt(int index)
    {
        Widget widget = widgetPrefabs[index].Instantiate(transform);
        widget.transform.localScale = Vector3.One;
        return widget;
    }

    protected override void Created()
    {
        if (!autoBuild)
            return;
        progressWidgetPrefab?.Instantiate(transform);
        for (int i = 0; i < widgetPrefabs.Length; i++)
            CreateWidgetAt(i);
    }
}
