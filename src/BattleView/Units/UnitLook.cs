using Viruzurive.Art.Figures.Motions;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Pictures;
using Viruzurive.Common.Figures;
using Viruzurive.Engine.Figures;

namespace Viruzurive.BattleView.Units;

/// <summary>Builds what is seen of a fighter from its drawn figure.</summary>
public static class UnitLook
{
    /// <summary>Figures are drawn 4.2 high, and look to the left.</summary>
    private const float ModelScale = BattleFigures.WorldHeight / 4.2f;

    public static UnitAnimator Create(Transform parent, string character, BattleFigures figures)
    {
        SceneObject look = new(character, parent);
        Transform model = new SceneObject("model", look.transform).transform;
        model.localScale = new(ModelScale, ModelScale, 1);
        JointedFigure front = Show("front", FigureSide.Front),
            back = Show("back", FigureSide.Back);
        // Unturned, the front is seen walking to the right and the back to the left.
        front.transform.localScale = new(-1, 1, 1);
        back.sceneObject.active = false;
        // The walking speed is given in cells per second, and chosen so that no foot slides.
        (string move, MoveTypeEnum type, float speed, float cells) = front.fighter.Gait switch
        {
            Gait.Stride => (Movements.Stride, MoveTypeEnum.DEFAULT_PLUS_STYLE, 1.15f, 1.4f),
            Gait.Hop => (Movements.Hop, MoveTypeEnum.MONK_STYLE, 1, 1),
            Gait.Dash => (Movements.Dash, MoveTypeEnum.ROGUE_STYLE, 1, 3.4f),
            _ => (Movements.Move, MoveTypeEnum.DEFAULT_STYLE, 1.3f, 1.4f),
        };
        UnitAnimator animator = look.Add(
            new UnitAnimator
            {
                _front = front,
                _back = back,
                physicalHeight = BattleFigures.WorldHeight * front.fighter.Size * front.fighter.MarkHeight / UnitAnimatorBase.HeightOfOne,
                _move = move,
                moveType = type,
                animSpeed = speed,
                movementSpeed = cells,
            }
        );
        HeroAmbientEffect.AddTo(animator, character);
        return animator;

        JointedFigure Show(string name, FigureSide side)
        {
            JointedFigure figure = new SceneObject(name, model).Add<JointedFigure>();
            figures.Show(figure, character, side);
            figure.sortingLayer = BattleLayers.Ground;
            figure.sceneObject.Add(new FigureShadow { figure = figure, sortingLayer = BattleLayers.Ground });
            return figure;
        }
    }
}
