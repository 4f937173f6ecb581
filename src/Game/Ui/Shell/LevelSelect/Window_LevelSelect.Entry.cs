namespace OrvelCore;

/// <content>The way into a level.</content>
public sealed partial class Window_LevelSelect
{
    /// <summary>After the last level one of the bonus levels.</summary>
    private int NextLevel => BonusDataManager.isBonus ? BonusDataManager.GetBonusLevel() : _user.CurrMaxLevel + 1;

    /// <summary>Offers the chosen level in the start box.</summary>
    public void showLevelEnter()
    {
        if (!GameConfig.Instance.levelIdList.Contains(_curLevelIndex) && !GameConfig.Instance.IsBonusLevel(_curLevelIndex))
        {
            PopUp_Tips.Show("shell.toBeContinued");

            // Otherwise the button would lead nowhere from now on.
            ChooseLevel(NextLevel);
            UnfoldControl();
            return;
        }

        FoldControl();
        PopupPanelManager.Current!.ShowStartBox(_curLevelIndex, PopupPanelWayType.Normal, ShowStartBoxReason.fromMapButton, box =>
        {
            var start = (LevelStart)box;
            start.SetOnPlayCallFunc(Play);
            start.SetCloseCallFunc(UnfoldControl);
        }, UnfoldControl);
    }

    /// <summary>The marked stone means its own level, whatever the button offers for practice.</summary>
    private void EnterNext()
    {
        if (_isToolBarFold || !BTN_Play.CanBeUsed) return;
        ChooseLevel(NextLevel);
        showLevelEnter();
    }

    private void Play()
    {
        StatisticsManager.Instance.startUploadStartLevelVer(_curLevelIndex);
        BTN_Play.IsInteractable = false;
        Spine_SceneChange.Cover(() => GameManager.Instance.GotoLevelScene(_curLevelIndex, _isPractice));
    }

    /// <summary>Every level has its tour once, if there is one.</summary>
    private void RunUITutor()
    {
        var next = _user.CurrMaxLevel + 1;
        if (_user.UiTutorIndex >= next) return;
        _user.UiTutorIndex = next;
        UI_TutorManager.Instance.RunTutorWithIndex(next);
    }

    private void ChooseLevel(int level)
    {
        _curLevelIndex = level;
        _isPractice = level != NextLevel;
        var text = GameConfig.Instance.IsBonusLevel(level) ? "level.bonusTitle" : "level.title";
        TB_CurrentLevel.Text = LangConfig.Current.GetLangByKey(text, level);
    }
}
