-- Rewards in a row of cells, GUI/Pieces/RewardCell. A touch on one explains it; parts show their card.
RewardCells = {}

function RewardCells.Show(view, path, rewards)
    view:List(path, TableOf(rewards), RewardCells.Fill)
end

function RewardCells.Fill(cell, reward)
    cell:Picture("Icon", reward.image)
    cell:Color("Frame", reward.qualityIconColor)
    cell:Show("Quality", true)
    cell:Picture("Quality", "ui", "quality-" .. math.max(0, math.min(reward.quality, 5)))
    cell:Color("Quality", reward.qualityIconColor)
    cell:Text("Text", reward.amountStr)
    cell:OnTap("", function()
        local part = reward.clazz == RewardClazz.Part and reward.isValid and reward:CreateData().dataPart
        if part then return PartInfoPopupWindow.Show(part, cell.object.rect):ShowPVPView(WorldData.player, part, nil, nil) end
        VaelPopupHyperFixWidthWindow.ShowMsg(reward.longDesc, VaelPopupWindowHelper.GetPopupScreenPoint(cell.object.rect, Vector2(0, 1)))
    end)
end
