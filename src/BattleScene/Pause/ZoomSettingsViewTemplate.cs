/*
 * Builds the zoom window in code: a full-size touch area, and on it a panel with minus, label,
 * plus and OK in a row. The view is created after the buttons that it requires, and their clicks
 * are linked to it last.
 */
namespace Viruzurive.BattleScene.Pause;

/// <summary>
/// The template of the zoom settings. They lie low on the screen and without a shade, so that the player sees the battlefield change.
/// </summary>
internal sealed class ZoomSettingsViewTemplate : ViewTemplate<ZoomSettingsView>
{
    private const float Width = 420,
        Height = 84;

    public override string path => "Metagame/UI/Widgets/ZoomSettingsWidget";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("ZoomSettingsWidget", parent, rectangle: true);
        top.rectangle.Stretch();
        top.Add<CanvasGroup>();
        top.Add<TouchArea>(); // the battle stands still
        Image panel = top.transform.AddSurface("window/panel", "Panel");
        // The panel hangs on the middle of the lower edge, 40 units above it.
        panel.rectangle.Pin(new(.5f, 0), new(0, 40), new(Width, Height));
        panel.sceneObject.Add(
            new Row
            {
                margins = new(18, 12),
                gap = 12,
                alignment = new(.5f),
                fillsAcross = false,
            }
        );
        // Minus shows more cells, so it is the view's decrease button, although it raises the zoom
        // value.
        Button farther = panel.transform.AddIconButton("button/square", "minus", name: "Decrease");
        panel.transform.AddText(TextStyles.Label, "settings/ID_ZOOM", new(.5f)).Taking(share: 1);
        Button nearer = panel.transform.AddIconButton("button/square", "plus", name: "Increase");
        Button accept = panel.transform.AddButton(ButtonKind.Main, "ui/ID_OK");
        ZoomSettingsView view = top.Add(
            new ZoomSettingsView
            {
                bornVisible = false,
                animatedPart = panel.sceneObject.Add(new CanvasGroup { fadesAsOne = true }),
                increaseButton = nearer,
                decreaseButton = farther,
            }
        );
        // These need the finished view, which in turn needs two of the buttons, so they can't be
        // set where the buttons are made.
        nearer.clicked = view.IncreaseButtonClicked;
        farther.clicked = view.DecreaseButtonClicked;
        accept.clicked = view.AcceptButtonClicked;
        return top;
    }
}
