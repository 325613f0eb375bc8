/*
 * Puts together the clock's wooden board, its progress bar and its label, then hands bar and label
 * to a ConstructionTimerView on the top object. Their drawing orders rise by one each, so the bar
 * lies on the board and the time on both.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.City.Houses;

/// <summary>Builds the clock above a building site: a piece of wood with the time that is left and how much has been done.</summary>
internal sealed class ConstructionTimerTemplate : ViewTemplate<ConstructionTimerView>
{
    /// <summary>
    /// Brings the label's letters to the scale of the world: size 17 becomes 17 / 40 = .425 units.
    /// </summary>
    private const float LetterSize = 1 / 40f;
    /// <summary>
    /// Comes to 2500. Flags and smoke lie at their house's order plus 2000, so the clock covers
    /// those of houses whose order is below 500.
    /// </summary>
    private const int Order = HouseLife.InTheAir + 500; // above the people who pass

    public override string path => "Metagame/CityBuilder/ConstructionTimer";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("ConstructionTimer", parent);
        top.Add(new SpriteRenderer { sprite = top.world.resources.LoadPicture(HouseLife.Pictures + "timer"), sortingOrder = Order });
        SceneObject fill = new("Fill", top.transform),
            text = new("Time", top.transform);
        fill.transform.localPosition = new(-.5f, -.3f, 0);
        fill.Add(
            new SpriteRenderer { sprite = top.world.resources.LoadPicture(HouseLife.Pictures + "timer/fill"), sortingOrder = Order + 1 }
        );
        text.transform.localPosition = new(.42f, .14f, 0);
        text.transform.localScale = new(LetterSize);
        text.Add(new WorldLabel { style = TextStyles.Money with { Size = 17 }, sortingOrder = Order + 2 });
        top.Add(
            new ConstructionTimerView
            {
                timerText = text.Add(new TextTimerView { format = TextTimerView.Format.Colon3 }),
                progressFill = fill.Add<SpriteSlicedProgressBar>(),
                touchSize = new(3.2f, 1.3f),
            }
        );
        return top;
    }
}
