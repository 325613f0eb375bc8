/*
 * Builds the window that asks whether to continue an old game or start a new one. The view sits on
 * the window's top object, and both buttons report to it, so that listeners only need the view's
 * event.
 */
namespace Viruzurive.PlayerView.Profile.Cloud;

internal sealed class ContinueGameRequestTemplate : ViewTemplate<ContinueGameRequestView>
{
    /// <summary>
    /// ContinueOldGameRequest passes the same path to the view loader, so the two strings must
    /// change together.
    /// </summary>
    public override string path => "Metagame/UI/Widgets/ContinueGameRequestView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ContinueGameRequestView", parent, 600);
        window.AddTitle("remote_saves/ID_CONTINUE_TITLE");
        window.content.AddText(TextStyles.Message, "remote_saves/ID_CONTINUE_TEXT", new(.5f), wraps: true);
        Row buttons = window.AddButtons();
        Button old = buttons.transform.AddButton(ButtonKind.Second, "remote_saves/ID_CONTINUE_OLD");
        Button fresh = buttons.transform.AddButton(ButtonKind.Main, "remote_saves/ID_CONTINUE_NEW");
        // The start waits for an answer, so only the buttons close it.
        ContinueGameRequestView view = window.top.Add(
            new ContinueGameRequestView
            {
                bornVisible = false,
                fadeBackground = true,
                ignoreBackButton = true,
                animatedPart = window.animatedPart,
            }
        );
        // False continues the old game and true starts a new one, as in the view's event.
        old.clicked = () => view.ContinueGameWaySelected(false);
        fresh.clicked = () => view.ContinueGameWaySelected(true);
        return window.top;
    }
}
