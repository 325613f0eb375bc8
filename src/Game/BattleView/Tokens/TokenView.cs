/*
 * Shows a token as a picture with a shadow, placed on a cell of the ground. Init must come first,
 * since it sets the ground that the pictures and SetPos rely on. From then on UpdateTransparency
 * chooses between faint and full, and FadeTo leads there. Picture and shadow share one alpha and
 * one sorting order, so both are written together wherever either changes.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Tokens;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.BattleView.Grounds;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.BattleView.Tokens;

/// <summary>A token on its cell. It is faint while the active unit can't reach it.</summary>
public sealed class TokenView : ComponentUnderProfiler
{
    private const float TRANSPARENT = .4f;
    private const float NOT_TRANSPARENT = 1;
    private const float TOKEN_FADE_TIME = .2f;
    private const float Scale = 70;
    private const int SortingToken = 4;

    private SpriteRenderer _image = null!;
    private SpriteRenderer shadow = null!;
    /// <summary>
    /// Where the alpha is heading, not where it is. FadeTo compares with it.
    /// </summary>
    private float _fadeAlphaEndValue;
    private float phase;

    public GroundView groundView { get; set; } = null!;
    public int id { get; private set; }
    /// <summary>What it gives.</summary>
    public TokenProperties properties { get; private set; } = null!;
    public IntVector2 pos { get; set; }

    public void Init(Token token, GroundView groundView)
    {
        // The token itself is used again once it is gone.
        (id, properties, this.groundView) = (token.id, token.tokenProperties, groundView);
        // Show takes pictures through groundView, so this has to follow the assignment above.
        shadow = Show("token/shadow");
        _image = Show(properties.image);
        phase = SharedRandomGenerator.self.Get(0f, 1f);
        // Starts unseen, so the token fades in to its faint state and does not pop up.
        SetAlpha(0);
        FadeTo(TRANSPARENT);
    }

    public void SetPos(IntVector2 pos)
    {
        // Kept even when the cell has no view; the token then stays where it was drawn.
        this.pos = pos;
        if (groundView.GetCellView(pos) is not { } cellView) return;
        transform.localScale = new(Scale, Scale, Scale);
        transform.position = cellView.tokenRoot.transform.position;
        // Sorting depends on the cell, so it is asked for anew after each change of place.
        cellView.ApplyStaticObjectSortingIndex();
    }

    public void SetAlpha(float alpha)
    {
        // The target moves along with the alpha, or the next FadeTo could take an old target for
        // the present one and do nothing.
        _fadeAlphaEndValue = alpha;
        _image.alpha = shadow.alpha = alpha;
    }

    public void FadeTo(float alpha)
    {
        // Asking again for the same target leaves a running fade alone, so repeated calls don't
        // start it over.
        if (alpha == _fadeAlphaEndValue) return;
        _fadeAlphaEndValue = alpha;
        // Two fades at once would both write the alpha, so the old one has to end first. The new
        // one starts from the alpha reached so far: from .6 on the way to 1 it can turn back to .4
        // without a jump.
        world.tweens.Kill(this);
        world.tweens.To(() => _image.alpha, value => _image.alpha = shadow.alpha = value, alpha, TOKEN_FADE_TIME).For(this);
    }

    public void UpdateTransparency(bool collectable) => FadeTo(collectable ? NOT_TRANSPARENT : TRANSPARENT);

    /// <summary>
    /// Lifts the token above its cell's index: 10 becomes 14.
    /// </summary>
    public void ApplySortingIndex(int index) => _image.sortingOrder = shadow.sortingOrder = index + SortingToken;

    private SpriteRenderer Show(string picture)
    {
        SpriteRenderer renderer = new SceneObject(picture, transform).Add<SpriteRenderer>();
        (renderer.sprite, renderer.sortingLayer) = (groundView.resources.pictures.Get(picture), BattleLayers.Ground);
        return renderer;
    }

    /// <summary>Somebody takes it.</summary>
    public void Collect(Unit? player) => Remove();

    /// <summary>It is gone, and nobody has it.</summary>
    public void Remove()
    {
        FadeTo(0);
        groundView.RemoveTokenById(id);
    }
}
