/*
 * Lets the player pick boosters and keeps the slots in step with stock and locks. A touch changes
 * the selection both here and in the game manager, then redraws that slot from a fresh model. A
 * change of stock only raises a flag, and the next update redraws all the slots. Init clears both
 * selections before it calls SetProps.
 */
namespace orvel.game;

/// <content>The boosters that the player may take along. They leave the stock only when the level places them.</content>
public sealed partial class LevelStart
{
    /// <summary>
    /// The order is that of the slots in props: ModelOf finds the type by the slot's index, and the
    /// tutorials name the first three slots in the same order.
    /// </summary>
    public static readonly IReadOnlyList<StartPropType> StartPropTypeList =
        [StartPropType.Stripe, StartPropType.Square, StartPropType.ColorBomb];

    private readonly HashSet<StartPropType> _itemsSelected = [];
    private bool _updateProps;

    /// <summary>Without the question above them the boosters stand in the middle of their part of the box.</summary>
    private const float PropsBelowQuestion = -118;
    private const float PropsAlone = -93;

    /// <summary>A slot for each booster of the list.</summary>
    public Prop[] props { get; set; } = [];

    public void onPropTouch(Prop prop)
    {
        if (_isOnAction) return;
        var model = ModelOf(prop);
        // Checked before lock and stock, so a chosen booster can be put back whatever its stock
        // is.
        if (model.isUsed)
        {
            _itemsSelected.Remove(model.type);
            Game.ReduceSelectedStartProp(model.type, 1);
        }
        else if (model.locked)
        {
            EffectUtil.Refuse(prop.Object, isHeard: false);
            return;
        }
        else if (model.num < 1)
        {
            PropBuyBox.Offer(new((int)model.type, PropBuyInfo.Start));
            return;
        }
        else
        {
            _itemsSelected.Add(model.type);
            Game.AddSelectedStatrProp(model.type, 1);
            TutorManager.Instance.TutoDone();
        }

        // The model above was made before the change, so a new one is needed to show it.
        prop.SetModel(ModelOf(prop));
        if (_itemsSelected.Contains(model.type)) Pop(prop.selectedView!);
        SoundManager.Instance?.PropButtonSelect();
    }

    protected override void OnUpdate(float delta)
    {
        if (!_updateProps) return;
        // Several changes between two updates cost one redraw.
        _updateProps = false;
        SetProps();
    }

    private void SetProps()
    {
        foreach (var prop in props)
        {
            prop.RegistTouchHander(onPropTouch);
            prop.SetModel(ModelOf(prop));
        }

        // One unlocked booster is enough for the question to appear, even if none is in stock.
        var hasChoice = props.Any(prop => !ModelOf(prop).locked);
        takeText.Object.SetActive(hasChoice);
        foreach (var prop in props)
        {
            var place = prop.Object.GetUiRect();
            place.AnchoredPosition = place.AnchoredPosition with { Y = hasChoice ? PropsBelowQuestion : PropsAlone };
        }
    }

    private StartPropModel ModelOf(Prop prop)
    {
        var type = StartPropTypeList[Array.IndexOf(props, prop)];
        return new(type, Game.User!.GetStartProp(type))
        {
            locked = !PropConfig.Current.IsPropUnlock(type, Game.User.CurrMaxLevel),
            isUsed = _itemsSelected.Contains(type),
        };
    }

    private static void Pop(SceneObject mark)
    {
        // A quick second touch would otherwise pop from a half-grown scale.
        mark.StopAllActions();
        mark.LocalScale = Vector3.One;
        mark.RunActions(EffectUtil.CreateJellyPopAction(mark, 0));
    }

    private void OnStartPropsChanged(object? value) => _updateProps = true;
}
