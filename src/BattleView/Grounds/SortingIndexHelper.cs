using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Grounds;

/// <summary>Orders the pictures of several objects together, each before the one that stands earlier in the list.</summary>
public class SortingIndexHelper : ComponentUnderProfiler
{
    public IReadOnlyList<SceneObject> objects { get; init; } = [];

    public void ApplySortingIndex(int index)
    {
        for (int i = 0; i < objects.Count; i++)
            SetSortingOrder(objects[i], index + i);
    }

    public static void SetSortingOrder(SceneObject? o, int index)
    {
        if (!o.Exists())
            return;
        foreach (Renderer renderer in o.FindAll<Renderer>(inactiveToo: true))
            renderer.sortingOrder = index;
    }
}
