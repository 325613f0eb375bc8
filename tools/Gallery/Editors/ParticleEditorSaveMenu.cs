/*
 * Shows the changed ids as a list of buttons and hands the chosen ones to the caller's save.
 * Created builds the panel and has to run before Show, which fills rows and keeps both callbacks.
 * Choose keeps chosen and the look of the buttons alike, and Save ends in Close, which hides the
 * menu and calls onDone.
 */
namespace Viruzurive.Gallery.Editors;

/// <summary>Lists what was changed, for the developer to choose what is kept.</summary>
public sealed class ParticleEditorSaveMenu : Component
{
    private const float RowHeight = 32,
        Gap = 4;

    private readonly Dictionary<string, Button> items = [];
    /// <summary>
    /// May still hold ids from an earlier showing; Save goes through items, so only listed ones
    /// count.
    /// </summary>
    private readonly HashSet<string> chosen = [];
    private Transform rows = null!;
    private Action<string>? save;
    private Action? onDone;

    /// <param name="save">Called with the id of each chosen spell.</param>
    /// <param name="onDone">Called once, when the menu is closed.</param>
    public void Show(IEnumerable<string> changed, Action<string> save, Action onDone)
    {
        (this.save, this.onDone) = (save, onDone);
        rows.DestroyChildren(immediate: true);
        items.Clear();
        foreach (string id in changed)
            items[id] = rows.AddTool(id, () => Choose(id, !chosen.Contains(id))).Taking(height: RowHeight);
        ChooseAll(true);
        sceneObject.active = true;
    }

    protected override void Created()
    {
        sceneObject.Add(new ColorFill { color = new(0, 0, 0, .5f), blocksPointer = true });
        RectTransform panel = transform.AddPlace("Panel").Pin(new(.5f), Vector2.Zero, new(360, 480));
        // Leaves 4 * 36 = 144 free at the bottom for the four buttons, which are stacked upwards
        // from Close.
        panel.AddList(Gap, "Changed").sceneObject.rectangle.Stretch(0, 4 * (RowHeight + Gap));
        rows = panel.FindChild("Changed")!.sceneObject.Get<CustomScrollRect>().content;
        (string Words, Action Clicked)[] buttons =
        [
            ("Close", Close),
            ("Save", Save),
            ("Deselect all", () => ChooseAll(false)),
            ("Select all", () => ChooseAll(true)),
        ];
        for (int i = 0; i < buttons.Length; i++)
            panel
                .AddTool(buttons[i].Words, buttons[i].Clicked)
                .rectangle.Pin(Vector2.Zero, new(0, i * (RowHeight + Gap)), new(360, RowHeight));
        Close();
    }

    private void Save()
    {
        // Walks items and not the caller's ids, because save may take ids out of those on the way.
        foreach (string id in items.Keys.Where(chosen.Contains))
            save?.Invoke(id);
        Close();
    }

    private void Close()
    {
        sceneObject.active = false;
        // Cleared before the call, so a second Close calls nobody, and a Show from within keeps
        // its new callback.
        Action? done = onDone;
        onDone = null;
        done?.Invoke();
    }

    private void ChooseAll(bool isChosen)
    {
        foreach (string id in items.Keys)
            Choose(id, isChosen);
    }

    private void Choose(string id, bool isChosen)
    {
        if (isChosen)
            chosen.Add(id);
        else
            chosen.Remove(id);
        items[id].ShowChosen(isChosen);
    }
}
