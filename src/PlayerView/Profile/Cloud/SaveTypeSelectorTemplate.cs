/*
 * Builds the window in which the player chooses between cloud and local saves. The two cards only
 * mark a choice, and the OK button sends it. The view is created after the buttons because it
 * requires them, so the click handlers are attached last.
 */
namespace Viruzurive.PlayerView.Profile.Cloud;

internal sealed class SaveTypeSelectorTemplate : ViewTemplate<SaveTypeSelectorView>
{
    /// <summary>
    /// RemoteSavesLoader loads the window by this same path.
    /// </summary>
    public override string path => "Metagame/UI/Widgets/SaveTypeSelectorView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("SaveTypeSelectorView", parent, 620);
        window.AddTitle("remote_saves/ID_SAVE_TYPE_TITLE");
        window.content.AddText(TextStyles.Body, "remote_saves/ID_SAVE_TYPE_TEXT", new(.5f), wraps: true);
        Row types = window.content.AddRow(16, "Types");
        Button cloud = AddType(types.transform, "remote_saves/ID_SAVE_TYPE_CLOUD", "city");
        Button local = AddType(types.transform, "remote_saves/ID_SAVE_TYPE_LOCAL", "lock");
        Button done = window.AddButtons().transform.AddButton(ButtonKind.Main, "ui/ID_OK");
        SaveTypeSelectorView view = window.top.Add(
            new SaveTypeSelectorView
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                cloudSaves = cloud,
                offlineSaves = local,
            }
        );
        // The argument means offline only, hence false for the cloud card and true for the local
        // one.
        cloud.clicked = () => view.SaveTypeActivated(false);
        local.clicked = () => view.SaveTypeActivated(true);
        done.clicked = view.SelectionPerformed;
        return window.top;
    }

    private static Button AddType(Transform types, string key, string icon)
    {
        // Both cards get the same width and share, so neither choice is given more room.
        Button card = types.AddCard(name: icon).Taking(width: 0, share: 1);
        card.transform.AddRow().transform.AddIcon(icon, "/large");
        card.transform.AddText(TextStyles.RowTitle, key, new(.5f), wraps: true);
        return card;
    }
}
