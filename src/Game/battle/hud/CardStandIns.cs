/// <summary>What the hand asks of cards.</summary>
internal static class CardStandIns
{
    extension(BattleCard card)
    {
        public string nameText => VaelLocalization.GetCore("Skill", card.skill.name);
        public Sprite? iconCard => IconCacheManager.GetIcon("GUI/BattleCard", card.skill.name);
        public Sprite? iconPosition => IconCacheManager.GetIcon("GUI/CommonIcon", "PositionCategoryIcon/" + card.skill.positionCategory);
        public int quality => card.skill.part.Live()?.quality ?? 1;
        public string descText => card.skill.skillInfo.GetInfoText(false, out _);
    }

    extension(BattleCardPlayer player)
    {
        public float cardPoint => player.unit.cardPoint;
        public float cardPointRsp => player.unit.cardPointRpsBuffed;
        public int cardPointMax => player.unit.cardPointMaxBuffed;
        public List<BattleCard> GetHandCardList() => player.table.handCards;
    }
}
