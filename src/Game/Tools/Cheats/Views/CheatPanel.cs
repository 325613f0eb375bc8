namespace Viruzurive.Game.Tools.Cheats.Views;

/// <summary>A window of the developers' panel. Its words are English only: no player reads them.</summary>
public abstract class CheatPanel : Widget
{
    protected CheatPanel() => (bornVisible, fadeBackground, closeOnBackground) = (false, true, true);

    // All windows of the panel lie on one view, which has to rise above the shade with them.
    public override void SetSiblingLevel(int level)
    {
        base.SetSiblingLevel(0);
        transform.parent!.SetAsLastSibling();
        transform.parent.siblingIndex -= level;
    }
}

/// <summary>An area with a button for each thing there is. The button's object bears the thing's id as its name.</summary>
public abstract class CheatListView : CheatPanel
{
    public required Transform list { get; init; }

    public void Clear() => list.DestroyChildren();

    protected Button? FindEntry(string id) => list.FindChild(id)?.sceneObject.Find<Button>();
}
