/*
 * Builds the view that UnbuiltRegimeView.Show puts up: a town picture behind a small slip with the
 * coming-soon text. The top object stretches over its parent, and the slip is pinned to the middle
 * of the lower edge.
 */
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Canvas.Layouts;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.Core.Assets;
using Viruzurive.Game.Core.Windows.Kit;

namespace Viruzurive.Game.Core.Screens;

internal sealed class UnbuiltRegimeTemplate : ViewTemplate<UnbuiltRegimeView>
{
    public override string path => "Metagame/UI/Widgets/UnbuiltRegimeWidget";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("UnbuiltRegime", parent, rectangle: true);
        top.rectangle.Stretch();
        top.Add<CanvasGroup>();
        top.Add<TouchArea>();
        SceneObject town = top.transform.AddPlace("Town", 1280, 720).sceneObject;
        town.Add(new Image { sprite = top.world.resources.Load<Sprite>("Metagame/Sprites/MainMenu/town") });
        // The same ratio as 1280 by 720, about 1.78. The f matters: integer division would give 1.
        town.Add(new KeepAspect { ratio = 16 / 9f, fit = AspectFit.Around });
        Image slip = top.transform.AddSurface("window/tooltip", "Slip");
        slip.rectangle.Pin(new(.5f, 0), new(0, 48), new(520, 64));
        slip.transform.AddText(TextStyles.OnWood with { Size = 18 }, "default/ID_COMING_SOON", new(.5f)).rectangle.Stretch(20, 8, 20, 8);
        return top.Add(new UnbuiltRegimeView { ignoreBackButton = true }).sceneObject;
    }
}
